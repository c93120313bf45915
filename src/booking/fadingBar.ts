import './fading-bar.css'

/**
 * Lets a navigation bar fill as the pictures beneath it scroll away. The bar stands in a block of the class "fading-bar".
 */
export function followScroll(scroller: HTMLElement | null): void {
  scroller?.addEventListener('scroll', fill, { passive: true })
}

function fill({ currentTarget }: Event): void {
  const { scrollTop, parentElement } = currentTarget as HTMLElement
  const bar = parentElement?.querySelector<HTMLElement>('.fading-bar')
  if (!bar) return
  const filled = Math.min(scrollTop * 0.009, 1)
  bar.classList.toggle('is-scrolled', scrollTop > 0)
  bar.style.setProperty('--texts', String(filled))
  // Half a ground would leave the title on the moving pictures.
  bar.style.setProperty('--ground', String(filled < 0.1 ? filled : 1))
  bar.style.setProperty('--shadow', String(Math.min(scrollTop * 0.001, 0.1)))
}
