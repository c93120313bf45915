import type { ReactNode } from 'react'
import { loadKit } from './loadKit'

/** How long a toast stays when nobody says otherwise, in seconds. */
const USUAL = 3

/** So many seconds the loading sign blocks the screen: a write may stay without an answer, and people must get away. */
const MOST_BLOCKED = 30

type Icon = 'success' | 'fail' | 'loading' | undefined
type OnClose = () => void

let timer: ReturnType<typeof setTimeout> | undefined
/** Changes with each message and with each end of one. */
let turn = 0
let onHidden: OnClose | undefined
/** Whether there is a message that goes by itself. */
let isShown = false
/** What is told once the present message has been read. */
const next: (() => void)[] = []
/** The loading sign on the screen. */
let waiting: { isTaken: boolean } | undefined

function show(icon: Icon, content: ReactNode, seconds = USUAL, onClose?: OnClose): void {
  waiting = icon === 'loading' ? { isTaken: false } : undefined
  isShown = icon !== 'loading' && seconds > 0
  const replaced = onHidden
  onHidden = onClose
  clearTimeout(timer)
  const own = ++turn
  // While something is being sent, or the page is about to leave, a further tap would act twice.
  const look = { icon, content, duration: 0, maskClickable: icon !== 'loading' && !onClose }
  void loadKit().then(({ Toast }) => {
    Toast.show(look)
    // Counted from here: on a slow network the first message would be over before it is there.
    if (own !== turn) return
    if (seconds > 0) timer = setTimeout(toast.hide, seconds * 1000)
    else timer = setTimeout(() => Toast.show({ ...look, maskClickable: true }), MOST_BLOCKED * 1000)
  })
  replaced?.()
}

/** One short message in the middle of the screen; a new one replaces the old. 0 seconds: until `hide`. */
export const toast = {
  success: (text: ReactNode, seconds?: number, onClose?: OnClose) => show('success', text, seconds, onClose),
  fail: (text: ReactNode, seconds?: number, onClose?: OnClose) => show('fail', text, seconds, onClose),
  info: (text: ReactNode, seconds?: number, onClose?: OnClose) => show(undefined, text, seconds, onClose),
  /**
   * Blocks the screen while something is sent that no button waits for, as behind a question. It ends with the next
   * action that its page dispatches, unless another toast has taken its place.
   */
  loading: (text: ReactNode, seconds = 0, onClose?: OnClose) => show('loading', text, seconds, onClose),
  /** Tells something after the message on the screen, if there is one, in place of covering it. */
  afterwards: (tell: () => void): void => {
    if (isShown) next.push(tell)
    else tell()
  },
  /** Whether somebody has been told to wait. */
  get isLoading(): boolean {
    return waiting !== undefined
  },
  /** For the action that the loading sign was shown for: ends it, if it is still there. */
  takeLoading: (): (() => void) | undefined => {
    const own = waiting
    if (!own || own.isTaken) return undefined
    own.isTaken = true
    return () => {
      if (waiting === own) toast.hide()
    }
  },
  hide: (): void => {
    waiting = undefined
    isShown = false
    turn++
    clearTimeout(timer)
    void loadKit().then(({ Toast }) => Toast.clear())
    const hidden = onHidden
    onHidden = undefined
    hidden?.()
    // The first may be a message itself, and then the others wait again.
    for (const tell of next.splice(0)) toast.afterwards(tell)
  },
}
