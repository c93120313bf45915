import { toast } from './overlay/toast'

let buttons = 0

/** Somebody waits for what a button does. Returns what ends that. */
export function waitAtButton(): () => void {
  buttons++
  return () => {
    buttons--
  }
}

/** Whether the person has asked for something and waits for its end. */
export const isWaiting = (): boolean => buttons > 0 || toast.isLoading
