type Hook<A extends unknown[] = []> = ((...args: A) => void) | null

/** Functions that the host calls by name. Whoever needs one puts it on the window and sets it to null when done. */
declare global {
  interface Window {
    /** The home data should load again, once. */
    iOSReloadHome?: Hook
    /** The iOS keyboard is up, with its height in pixels. Only set where `reportsKeyboardHeight()`. */
    setHeightComment?: Hook<[height: number]>
    setHeightFooter?: Hook<[height: number]>
    /** The tip bar of a flow form should go. */
    closeTips?: Hook
    closeModal?: Hook<[data: string]>
    isGusture?: Hook<[data: string]>
    refresh?: Hook
    resetWindow?: Hook
    callback?: Hook<[data: string]>
    logout?: Hook
    closeWindowCallback?: Hook
    /** Only the browser view of the iOS host has it. */
    webkit?: { messageHandlers?: Record<string, unknown> }
  }
}

export const reportsKeyboardHeight = (): boolean => Boolean(window.webkit?.messageHandlers?.bridgeMessage)
