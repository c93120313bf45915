/** So far a finger has to pull, in pixels; the sign goes half of its way. */
const ENOUGH = 120

/**
 * Loads anew when somebody pulls the top of the screen down. The kit's own way would bring its library for movements
 * into the first script.
 */
export function followPull(scroller: HTMLElement | null, load: () => PromiseLike<unknown>): void {
  let start: Touch | undefined
  let pulled = 0
  let isLoading = false

  const show = (distance: number) => {
    pulled = Math.min(Math.max(distance, 0), ENOUGH)
    const sign = scroller?.parentElement?.querySelector<HTMLElement>('.home-pull')
    sign?.style.setProperty('--pulled', String(pulled / ENOUGH))
    sign?.classList.toggle('is-loading', isLoading)
  }
  const end = () => {
    isLoading = false
    show(0)
  }

  const listen = (type: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel', act: (event: TouchEvent) => void) =>
    scroller?.addEventListener(type, act, { passive: true })

  listen('touchstart', ({ touches }) => {
    const isAtTop = scroller !== null && scroller.scrollTop <= 0
    start = isAtTop && touches.length === 1 && !isLoading ? touches[0] : undefined
  })
  listen('touchmove', ({ touches: [touch] }) => {
    if (!start || !touch) return
    const down = touch.clientY - start.clientY
    // The slides beneath the finger are swiped sideways.
    if (!pulled && Math.abs(touch.clientX - start.clientX) > down) start = undefined
    else show(down)
  })
  listen('touchcancel', () => {
    if (start) end()
    start = undefined
  })
  listen('touchend', () => {
    if (!start) return
    start = undefined
    if (pulled < ENOUGH) return end()
    isLoading = true
    show(ENOUGH)
    load().then(end, end)
  })
}
