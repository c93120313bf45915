/** Never, always, or with the white theme alone. */
export type ShadowRule = boolean | 'theme-white'

/** How much of it each scrolled pixel brings, and its most. */
const PER_PIXEL = 0.001
const MOST = 0.1

/** The shadow of a bar, which grows while the area that stands beside it is scrolled. */
export class BarShadow {
  private scroller: HTMLElement | null = null

  constructor(private readonly rule: () => ShadowRule) {}

  follow(scroller: HTMLElement | null): void {
    this.scroller?.removeEventListener('scroll', this.draw)
    this.scroller = scroller
    scroller?.addEventListener('scroll', this.draw, { passive: true })
  }

  private readonly draw = (): void => {
    const rule = this.rule()
    if (!rule || !this.scroller) return
    if (rule === 'theme-white' && !document.documentElement.classList.contains('theme-white')) return
    const depth = Math.min(this.scroller.scrollTop * PER_PIXEL, MOST)
    this.scroller.parentElement?.style.setProperty('--bar-shadow', String(depth))
  }
}
