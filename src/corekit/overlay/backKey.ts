import { useLayoutEffect, useRef } from 'react'
import { browser } from '../host'
import { history, type SpareEntry } from '../router/history'

interface Binding extends SpareEntry {
  key: unknown
}

/**
 * Makes the phone's back key close an open overlay instead of leaving its page. One overlay is bound at a time; one that
 * opens above it stays unbound and so has nothing to release.
 */
class PopstateManager {
  private bound: Binding | undefined

  /** Binds an overlay; false if another one is bound. */
  popstateListener(close: () => void, key?: unknown): boolean {
    if (this.bound) return false
    const binding: Binding = {
      key,
      onBack: () => {
        this.release(binding)
        close()
      },
      onTaken: () => this.release(binding),
    }
    this.bound = binding
    history.addSpare(binding)
    return true
  }

  /** Ends the binding after the overlay was closed by its own controls; resolves when the history has stepped back. */
  removePopstateListener(key?: unknown): Promise<void> {
    const binding = this.bound
    if (!binding || (key !== undefined && key !== binding.key)) return Promise.resolve()
    this.release(binding)
    return history.dropSpare(binding)
  }

  private release(binding: Binding): void {
    if (this.bound === binding) this.bound = undefined
  }
}

export const popstateManager = new PopstateManager()

/** For overlays that bind on Android only. */
export function bindAndroidBack(open: boolean, close: () => void, key?: unknown): void {
  if (!browser.versions.android) return
  if (open) popstateManager.popstateListener(close, key)
  else void popstateManager.removePopstateListener(key)
}

/** Binds while the overlay is open and its page in front: before anybody can see it, and step back. */
export function useBackKey(open: boolean, close: () => void): void {
  const latest = useRef(close)
  useLayoutEffect(() => {
    latest.current = close
  })
  useLayoutEffect(() => {
    if (!open) return
    const key = {}
    bindAndroidBack(true, () => latest.current(), key)
    return () => bindAndroidBack(false, () => undefined, key)
  }, [open])
}
