import { browser } from '../host'
import { history, type SpareEntry } from '../router/history'

interface Binding {
  close: () => void
  key: unknown
  openedAt: number
  /** Whether it stands above all pages, and not within one. */
  isAbove: boolean
}

/**
 * Makes the phone's back key close the newest open overlay instead of leaving its page. They all share one spare entry of
 * the history, which goes with the last of them.
 */
class PopstateManager {
  private bound: Binding[] = []
  private entry: SpareEntry | undefined

  /**
   * Binds an overlay above all pages, which closes when another page comes. One within a page, which binds again once that
   * is back in front, says when it was opened.
   */
  popstateListener(close: () => void, key?: unknown, openedAt?: number): void {
    this.bound.push({ close, key, openedAt: openedAt ?? performance.now(), isAbove: openedAt === undefined })
    this.bound.sort((a, b) => a.openedAt - b.openedAt)
    if (this.entry) return
    const entry: SpareEntry = {
      onBack: () => {
        const newest = this.bound.pop()
        if (this.bound.length) history.keepSpare(entry)
        else this.entry = undefined
        newest?.close()
      },
      onTaken: () => {
        const taken = this.bound
        this.bound = []
        this.entry = undefined
        for (const { isAbove, close } of taken) if (isAbove) close()
      },
    }
    this.entry = entry
    history.addSpare(entry)
  }

  /** Ends the binding after the overlay was closed by its own controls; resolves when the history has stepped back. */
  removePopstateListener(key?: unknown): Promise<void> {
    const { entry } = this
    const place = key === undefined ? this.bound.length - 1 : this.bound.findIndex(binding => binding.key === key)
    if (!entry || place < 0) return Promise.resolve()
    this.bound.splice(place, 1)
    if (this.bound.length) return Promise.resolve()
    this.entry = undefined
    return history.dropSpare(entry)
  }
}

export const popstateManager = new PopstateManager()

/** For overlays that bind on Android only. */
export function bindAndroidBack(open: boolean, close: () => void, key?: unknown, openedAt?: number): void {
  if (!browser.versions.android) return
  if (open) popstateManager.popstateListener(close, key, openedAt)
  else void popstateManager.removePopstateListener(key)
}
