import './fading-bar.css'

/** The style of a bar, by CSS names, while its page is scrolled by `y` pixels. */
type BarLook = (y: number) => Record<string, string>

/** Lets the bar that lies over the top of a page follow its scrolling. It stands in a block of the class "fading-bar". */
export function followScroll(scroller: HTMLElement | null, look: BarLook): void {
  const change = () => {
    const bar = scroller?.parentElement?.querySelector<HTMLElement>('.fading-bar')
    for (const [name, value] of Object.entries(look(scroller?.scrollTop ?? 0))) bar?.style.setProperty(name, value)
  }
  scroller?.addEventListener('scroll', change, { passive: true })
}
