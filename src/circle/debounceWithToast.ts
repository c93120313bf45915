import { toast } from 'corekit'

/**
 * Runs an action only if it wasn't asked for within the last moments. Every call, refused or not, begins the moments
 * anew.
 */
export function debounceWithToast<Value>(action: (value: Value) => void, milliseconds: number) {
  let end = 0
  return (value: Value): void => {
    const now = Date.now()
    const isOver = now >= end
    end = now + milliseconds
    if (isOver) action(value)
    else toast.fail('操作太频繁啦，请稍后重试~')
  }
}
