/** From here on the bar's letters are dark. */
const DARK_FROM = 40

/** The bar over the banner turns from see-through to white while the screen is scrolled by `y` pixels. */
export function barLook(y: number) {
  const opacity = Math.min(y / 100, 1)
  return {
    'background-color': `rgba(255, 255, 255, ${opacity})`,
    color: y < DARK_FROM ? 'var(--grey-line)' : `rgba(0, 0, 0, ${opacity})`,
    'box-shadow': `0 3px 4px rgba(0, 0, 0, ${Math.min(y / 1000, 0.1)})`,
  }
}
