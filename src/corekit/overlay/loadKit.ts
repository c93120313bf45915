type Kit = typeof import('./kit')

let kit: Promise<Kit> | undefined

/**
 * The kit's dialogs and toasts bring the library that moves them, a sixth of what the first screen needs without them.
 * So they come after it; an overlay that is asked for earlier appears as soon as they are there.
 */
export const loadKit = (): Promise<Kit> => (kit ??= import('./kit'))
