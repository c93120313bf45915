import { toast } from './overlay/toast'

let buttons = 0
let presses = 0
let ownSteps = 0

export const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | undefined)?.then === 'function'

/** Somebody waits for what a button does. Returns what ends that. */
export function waitAtButton(): () => void {
  buttons++
  return () => {
    buttons--
  }
}

/** Runs what a button does, up to its first wait. */
export function press<T>(work: () => T): T {
  presses++
  try {
    return work()
  } finally {
    presses--
  }
}

/** Runs what a page does by itself, though a press has led there. */
export function byItself<T>(step: () => T): T {
  ownSteps++
  try {
    return step()
  } finally {
    ownSteps--
  }
}

/** Whether the person has asked for something and waits for its end. */
export const isWaiting = (): boolean => buttons > 0 || toast.isLoading

/** Whether what begins now is what a person has pressed a button for. */
export const isPressed = (): boolean => presses > 0 && ownSteps === 0
