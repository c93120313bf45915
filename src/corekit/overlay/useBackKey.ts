import { useLayoutEffect, useRef } from 'react'
import { useIsInFront } from '../page/useIsInFront'
import { bindAndroidBack } from './backKey'

/**
 * Binds while the overlay is open and its page in front: before anybody can see it, and step back. One that is still open
 * when a page opens above it binds again when that page has gone. Returns the time at which it has opened.
 */
export function useBackKey(open: boolean, close: () => void) {
  const isInFront = useIsInFront()
  const latest = useRef(close)
  const openedAt = useRef(0)
  useLayoutEffect(() => {
    latest.current = close
  })
  useLayoutEffect(() => {
    if (open) openedAt.current = performance.now()
  }, [open])
  useLayoutEffect(() => {
    if (!open || !isInFront) return
    const key = {}
    bindAndroidBack(true, () => latest.current(), key, openedAt.current)
    return () => bindAndroidBack(false, () => undefined, key)
  }, [open, isInFront])
  return openedAt
}
