import { useEffect, useRef, useState, type CSSProperties } from 'react'
import { reportsKeyboardHeight, setScrollViewZoomClose, setScrollViewZoomOpen } from '@/corekit'

/** The functions by which the phone tells how high its keyboard stands; each input that may be open has its own. */
export type KeyboardHook = 'setHeightComment' | 'setHeightFooter'

/** The browser view scrolls to a focused input that the keyboard would cover, so the input waits up here. */
const OUT_OF_SIGHT = 1000
/** With a keyboard of its own the phone raises none and reports nothing. */
const NO_KEYBOARD = 1000

/**
 * Where the keyboard lies over the page, holds an input just above it. Elsewhere the page itself gets smaller and
 * `style` stays empty.
 */
export function useKeyboardLift(hook: KeyboardHook) {
  const [bottom, setBottom] = useState<number>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isAnnounced = useRef(false)

  /** The keyboard comes; also when the focus has come back before the input had gone. */
  const announce = () => {
    if (!isAnnounced.current) setScrollViewZoomOpen()
    isAnnounced.current = true
  }
  /** Before the input gets the focus. */
  const rise = () => {
    announce()
    if (!reportsKeyboardHeight()) return
    setBottom(OUT_OF_SIGHT)
    timer.current = setTimeout(() => setBottom(undefined), NO_KEYBOARD)
    window[hook] = height => {
      clearTimeout(timer.current)
      setBottom(height)
    }
  }
  /** When the input has lost the focus. */
  const leave = () => {
    if (isAnnounced.current) setScrollViewZoomClose()
    isAnnounced.current = false
  }
  /** When the input has gone. */
  const fall = () => {
    leave()
    clearTimeout(timer.current)
    window[hook] = null
    setBottom(undefined)
  }
  const end = useRef(fall)
  useEffect(() => end.current, [])

  const style: CSSProperties | undefined = bottom === undefined ? undefined : { position: 'absolute', bottom }
  return { style, rise, announce, leave, fall }
}
