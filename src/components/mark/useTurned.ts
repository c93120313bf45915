import { useLayoutEffect, useRef, useState } from 'react'

/** What a tap has set off, if anything. */
export type Work = PromiseLike<unknown> | void
/** Turns the button when a write begins, and gives the write back. */
export type Turn = (work: Work) => Work

interface Turned {
  isOn: boolean
  isWritten: boolean
  record?: unknown
}

/**
 * A button that turns something on and off, such as a like, shows the new state as soon as the write begins, and the old
 * one again if that fails. `record` is what says `isOn`; one that was read before the end of the write no longer counts.
 */
export function useTurned(isOn: boolean, record: unknown) {
  const [turned, setTurned] = useState<Turned>()
  const latest = useRef(record)
  useLayoutEffect(() => {
    latest.current = record
  })
  const now = turned?.isWritten && turned.record === record ? turned.isOn : isOn
  const turn: Turn = work => {
    if (!work) return
    setTurned({ isOn: !now, isWritten: false })
    work.then(
      () => setTurned({ isOn: !now, isWritten: true, record: latest.current }),
      () => setTurned(undefined),
    )
    return work
  }
  return {
    /** How things stand at the server, for what a tap does. */
    now,
    shown: turned && !turned.isWritten ? turned.isOn : now,
    turn,
  }
}
