import { browser } from '../host'
import { history, type SpareEntry } from '../router/history'

interface Options {
  /** Of one that is bound again, since a page has covered it. */
  openedAt?: number
  /** Another page has come. Who stands above all pages closes then; a window within a page goes with it. */
  onTaken?: () => void
}

interface Binding extends Options {
  close: () => void
  key: unknown
  openedAt: number
}

/**
 * Makes the phone's back key close the newest open overlay instead of leaving its page. They all share one spare entry of
 * the history, which goes with the last of them.
 */
class PopstateManager {
  private bound: Binding[] = []
  private entry: SpareEntry | undefined

  popstateListener(close: () => void, key?: unknown, { openedAt = performance.now(), onTaken }: Options = {}): void {
    this.bound.push({ close, key, openedAt, onTaken })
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
        for (const { onTaken } of taken) onTaken?.()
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
  if (open) popstateManager.popstateListener(close, key, { openedAt })
  else void popstateManager.removePopstateListener(key)
}
