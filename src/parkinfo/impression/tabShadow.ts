const PER_PIXEL = 0.001
const MOST = 0.1

/** Shades the bar of a page's tabs while one of their panes is scrolled. The panes come later than the page. */
export function tabShadow(body: HTMLElement | null): void {
  const follow = ({ target }: Event) => {
    const pane = target as HTMLElement
    if (!pane.classList.contains('adm-tabs-content')) return
    body?.style.setProperty('--tabs-shadow', String(Math.min(pane.scrollTop * PER_PIXEL, MOST)))
  }
  body?.addEventListener('scroll', follow, { capture: true, passive: true })
}
