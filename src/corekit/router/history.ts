/** Where the person is: the part of the address behind "#". */
export interface Location {
  readonly pathname: string
  readonly search: string
  /** What `goTo` handed over; absent after a reload. */
  readonly state?: unknown
}

interface Entry {
  index: number
  state?: unknown
  /** Belongs to an overlay: nobody stops here once that has gone. */
  isSpare?: boolean
}

type Listener = (location: Location) => void

/** An extra entry that an overlay puts above its page's own. */
export interface SpareEntry {
  /** A step back has used it. */
  onBack: () => void
  /** Another page has opened above the overlay, which is still open. */
  onTaken: () => void
}

/** What happens in place of a step back; nothing lets it be. */
export type BackKeyAnswer = (() => void) | undefined

/** A browser reports the end of a step back by "popstate"; this long we wait for one that never comes. */
const LOST_POP = 500

const listeners = new Set<Listener>()
let location = readLocation()
let index = 0
let traversal: Promise<void> | undefined
let leaving = false
let spare: SpareEntry | undefined
let beneath: (steps: number) => string = () => '/index'
let backKey: () => BackKeyAnswer = () => undefined

function readLocation(): Location {
  const address = window.location.hash.replace(/^#?\/*/, '/')
  const query = address.indexOf('?')
  const state = (window.history.state as Entry | null)?.state
  return query < 0
    ? { pathname: address, search: '', state }
    : { pathname: address.slice(0, query), search: address.slice(query), state }
}

const addressOf = (to: Location) => to.pathname + to.search

/** As the browser will give the address back: it encodes some characters. */
const asWritten = (path: string) => new URL(`#${path.replace(/^\/*/, '/')}`, window.location.href).hash.slice(1)

function arrive(): void {
  const next = readLocation()
  if (addressOf(next) === addressOf(location)) return
  location = next
  for (const listener of [...listeners]) {
    // A redirect among the listeners has led on, and told them all.
    if (location !== next) return
    listener(next)
  }
}

function write(method: 'pushState' | 'replaceState', path: string, entry: Omit<Entry, 'index'>): void {
  window.history[method]({ ...entry, index } satisfies Entry, '', `#${asWritten(path)}`)
}

/** Steps are not finished when the call returns: whatever navigates next waits for their end. */
function settled(run: () => void): void {
  if (traversal) void traversal.then(() => settled(run))
  else run()
}

function stepBack(steps: number): Promise<void> {
  traversal = new Promise(resolve => {
    const end = (event?: PopStateEvent) => {
      // Nobody stops there on the way back.
      if (steps > 0 && (event?.state as Entry | null | undefined)?.isSpare) return
      clearTimeout(timer)
      window.removeEventListener('popstate', end)
      traversal = undefined
      resolve()
    }
    const timer = setTimeout(() => end(), LOST_POP)
    window.addEventListener('popstate', end)
    window.history.go(-steps)
  })
  return traversal
}

function takeSpare(): boolean {
  const taken = spare
  spare = undefined
  taken?.onTaken()
  return taken !== undefined
}

/**
 * The history of the visit. Several pages may ask for steps while another one is under way, and an overlay may hold
 * a spare entry with the address of its page; both are sorted out here, so that callers just say where to go.
 */
export const history = {
  get location(): Location {
    return location
  },

  /** Calls the listener on every arrival at another path or query. Returns the function that ends it. */
  listen(listener: Listener): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },

  push(path: string, state?: unknown): void {
    settled(() => {
      if (asWritten(path) === addressOf(location)) return
      // The entry of an overlay that is still open serves the new page, so that one step leads back.
      const taken = takeSpare()
      if (!taken) index++
      write(taken ? 'replaceState' : 'pushState', path, { state })
      arrive()
    })
  },

  replace(path: string, state?: unknown): void {
    settled(() => {
      if (takeSpare()) {
        void stepBack(1)
        return history.replace(path, state)
      }
      write('replaceState', path, { state })
      arrive()
    })
  },

  /**
   * Goes back; where the visit began later than that, the page beneath takes this one's place. A second call while the
   * first is under way does nothing: two quick taps on a back arrow leave one page.
   */
  back(steps = 1): void {
    if (leaving) return
    leaving = true
    settled(() => {
      const all = steps + (takeSpare() ? 1 : 0)
      const possible = Math.min(all, index)
      const address = beneath(steps)
      const end = () => {
        leaving = false
        if (possible < all) history.replace(address)
      }
      if (possible) void stepBack(possible).then(end)
      else end()
    })
  },

  /** Adds an entry with the present address; the next step back only takes it away and calls `onBack`. */
  addSpare(entry: SpareEntry): void {
    spare = entry
    settled(() => {
      if (spare !== entry) return
      index++
      write('pushState', addressOf(location), { state: location.state, isSpare: true })
    })
  },

  /** For the next overlay beneath, after a step back has used the entry: comes forward to it again. */
  keepSpare(entry: SpareEntry): void {
    spare = entry
    void stepBack(-1)
  },

  /** Takes a spare entry away again, unless a step back or a navigation has used it. */
  dropSpare(entry: SpareEntry): Promise<void> {
    return new Promise(resolve => {
      settled(() => {
        if (spare !== entry) return resolve()
        spare = undefined
        void stepBack(1).then(resolve)
      })
    })
  },

  /** The router tells which address lies that many pages beneath the one in front. */
  onNothingBehind(address: (steps: number) => string): void {
    beneath = address
  },

  /** Asked when the person steps back by the phone's own means, and no overlay is there to close. */
  onBackKey(answer: () => BackKeyAnswer): void {
    backKey = answer
  },
}

window.addEventListener('popstate', event => {
  const entry = event.state as Entry | null
  const from = index
  if (typeof entry?.index === 'number') {
    index = entry.index
  } else {
    // The address was changed by hand, by a plain link or by the host: a new entry that we haven't numbered yet.
    index++
    window.history.replaceState({ index } satisfies Entry, '')
  }
  if (entry?.isSpare) {
    // Overlays are still open, and we have come forward to their entry.
    if (traversal && index > from) return
    // The host has changed the address above an open overlay, whose entry still lies there.
    if (traversal) window.history.go(-1)
    else void stepBack(1)
    return
  }
  // A step of our own ends here. An overlay that has opened meanwhile still waits for its entry.
  if (!traversal) {
    const used = spare
    spare = undefined
    if (index < from) used?.onBack()
    else used?.onTaken()
    const instead = !used && index < from ? backKey() : undefined
    // The browser has gone already, so it comes forward again before anything else happens.
    if (instead) return void stepBack(index - from).then(instead)
  }
  arrive()
})

const first = window.history.state as Entry | null
if (typeof first?.index === 'number') index = first.index
else window.history.replaceState({ index } satisfies Entry, '')
// The app was loaded anew while an overlay was open.
if (first?.isSpare) void stepBack(1)
