const PER_PIXEL = 0.001
const MOST = 0.1

/** Shades the bar of a page's tabs as for a pane that is scrolled so far. */
export function shadeTabs(body: HTMLElement | null, scrolled: number): void {
  body?.style.setProperty('--tabs-shadow', String(Math.min(scrolled * PER_PIXEL, MOST)))
}

/** Shades it while one of the panes is scrolled. The panes come later than the page. */
export function followTabs(body: HTMLElement | null): void {
  const follow = ({ target }: Event) => {
    const pane = target as HTMLElement
    if (pane.classList.contains('adm-tabs-content')) shadeTabs(body, pane.scrollTop)
  }
  body?.addEventListener('scroll', follow, { capture: true, passive: true })
}
