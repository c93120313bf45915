/** One tracked action of the user. */
export interface TrackingEvent {
  readonly eventid: string
  readonly eventLabel: string
}

/** What the statistics script puts on the window. It is loaded late or not at all. */
interface Statistics {
  onEvent?: (id: string, label: string) => void
}

/** Records one event. Never waits, never fails; "park:event" on the window lets others follow. */
export function setEventWithLabel({ eventid, eventLabel }: TrackingEvent): void {
  window.dispatchEvent(new CustomEvent('park:event', { detail: { eventid, eventLabel } }))
  try {
    ;(window as { statistics?: Statistics }).statistics?.onEvent?.(eventid, eventLabel)
  } catch {
    // A fault of the statistics must not stop what the user is doing.
  }
}

export const Mobclick = {
  onEventWithLabel: (eventid: string, eventLabel: string): void => setEventWithLabel({ eventid, eventLabel }),
}
