import { formatNow, isPastDay, remember } from '@/corekit'
import type { BookingWindow } from './rules/window'

// The spelling of the second key is what earlier versions have stored.
const START = 'ResourceStartDate'
const END = 'ResourceendDate'

/** What the person has chosen in the list beneath; details and forms open with it. */
export const storedWindow = () => ({
  start: localStorage.getItem(START) || undefined,
  end: localStorage.getItem(END) || undefined,
})

/** Always both: an end alone would be read as a window that begins with the day, in which hardly any room is free. */
export function storeWindow({ start, end }: BookingWindow): void {
  remember(START, start)
  remember(END, end)
}

export function forgetWindow(): void {
  localStorage.removeItem(START)
  localStorage.removeItem(END)
}

/** Asks for one resource in the stored window, else for all of today. */
export function resourceStatusQuery(resourceType: string, detailid: string) {
  const { start, end } = storedWindow()
  const isOver = isPastDay(start)
  return {
    ResourceType: resourceType,
    ResourceIDs: [detailid],
    StartDate: isOver ? `${formatNow()} 00:00:00` : start,
    EndDate: isOver ? `${formatNow()} 23:59:00` : end,
  }
}
