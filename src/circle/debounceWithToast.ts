import { toast } from '@/corekit'

/**
 * Runs an action only if it wasn't asked for within the last moments, and not again for the same value while it still
 * runs. Every call, refused or not, begins the moments anew.
 */
export function debounceWithToast<Value>(action: (value: Value) => PromiseLike<unknown>, milliseconds: number) {
  let end = 0
  const running = new Set<Value>()
  return (value: Value): PromiseLike<unknown> | void => {
    const now = Date.now()
    const isFree = now >= end && !running.has(value)
    end = now + milliseconds
    if (!isFree) return toast.fail('操作太频繁啦，请稍后重试~')
    running.add(value)
    const free = () => void running.delete(value)
    const work = action(value)
    work.then(free, free)
    return work
  }
}
