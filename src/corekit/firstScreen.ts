/** Milliseconds that the first screen has for itself. */
const ALONE = 5000

/** The time to fetch what may be needed next: the first screen stands, or somebody touches it already. */
export const firstScreenDone = new Promise<void>(resolve => {
  setTimeout(resolve, ALONE)
  window.addEventListener('pointerdown', () => resolve(), { once: true })
})
