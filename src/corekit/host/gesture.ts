import { askHost, isYes, tellHost } from './bridge'

/** The phone's gesture lock: 1 on, 0 off, as number or text. Pages read and write it. */
export const gusture: { isGusture: string | number } = { isGusture: '0' }

/** Asks the host for the state of the lock. */
export function isGesture(): void {
  askHost('isGesture').then(
    answer => {
      if (answer !== undefined) gusture.isGusture = isYes(answer) ? '1' : '0'
    },
    () => undefined,
  )
}

export const gesture = (on: boolean): void => tellHost('gesture', on)

/** Opens the host's screen for a new pattern. */
export const modifyGesture = (): void => tellHost('modifyGesture')
