const BOXES = '[type="checkbox"], [type="radio"]'
const CONTROLS = `a[href], button, [role="button"], [role="link"], [role="switch"], ${BOXES}`
/** Whoever types goes on typing; a field on a page that was covered just now is out of reach. */
const TYPING = `:is(input, textarea, [contenteditable]):not(${BOXES}, [inert] *)`

let used: HTMLElement | null = null
let isByKey = false

// Not all phones give the focus to what is tapped.
window.addEventListener(
  'click',
  ({ target, detail }) => {
    used = target instanceof Element ? target.closest<HTMLElement>(CONTROLS) : null
    isByKey = detail === 0
  },
  true,
)

/** The control that was used last: it has opened what opens now. */
export const lastUsed = (): HTMLElement | null => used

/**
 * Moves the focus into what has opened, or back to the control that had opened what has gone from it. So people who hear
 * the screen, or use it by keys, go on from there; nobody else sees a difference.
 */
export function enter(box: Element | null | undefined, opener?: HTMLElement | null): void {
  const active = document.activeElement
  if (!(box instanceof HTMLElement) || box.contains(active) || active?.matches(TYPING)) return
  if (opener && box.contains(opener)) {
    // What opens next, as the question behind a choice, gives the focus back to it as well.
    used = opener
    focus(opener)
  }
  if (box.contains(document.activeElement)) return
  box.tabIndex = -1
  focus(box)
}

/** Some phones would draw a ring around it after a tap. */
function focus(element: HTMLElement): void {
  element.focus({ preventScroll: true })
  if (isByKey) return
  element.style.outline = 'none'
  element.addEventListener('blur', () => element.style.removeProperty('outline'), { once: true })
}
