import { toast } from './overlay/toast'

let buttons = 0
let presses = 0
let ownSteps = 0
/** The latest press that still waits, for a file maybe, before it begins what it is for. */
let waitingPress: object | undefined

export const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | undefined)?.then === 'function'

/** Somebody waits for what a button does. Returns what ends that. */
export function waitAtButton(): () => void {
  buttons++
  return () => {
    buttons--
  }
}

/** Runs what a button does. */
export function press<T>(work: () => T): T {
  const own = {}
  const end = () => {
    if (waitingPress === own) waitingPress = undefined
  }
  let done: T | undefined
  presses++
  waitingPress = own
  try {
    return (done = work())
  } finally {
    presses--
    if (isThenable(done)) done.then(end, end)
    else end()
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

/** Whether what begins now is what a person has pressed a button for. What follows it then, only the page wants. */
export function takePress(): boolean {
  if (ownSteps > 0) return false
  const isPressed = presses > 0 || waitingPress !== undefined
  waitingPress = undefined
  return isPressed
}
