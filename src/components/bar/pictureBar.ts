import './picture-bar.css'

/**
 * A fading bar of the class "picture-bar" fills as the pictures beneath it scroll away. At first there is nothing but the
 * way back.
 */
export function pictureBarLook(y: number) {
  const filled = Math.min(y * 0.009, 1)
  return {
    '--texts': String(filled),
    // Half a ground would leave the title on the moving pictures.
    '--ground': String(filled < 0.1 ? filled : 1),
    '--shadow': String(Math.min(y * 0.001, 0.1)),
    '--buttons': y > 0 ? 'visible' : 'hidden',
  }
}
