import { getDate } from '../format/date'

const MINUTE = 60_000

/** Milliseconds between the time that a server notes with a record and that of its answers. */
const SLACK = 2 * MINUTE
/** The same where no answer has told the time, since the phone's own may be wrong. */
const BLIND_SLACK = 10 * MINUTE
/** The park's time lies a multiple of so many milliseconds from the world's time, and at most so many. */
const ZONES = 30 * MINUTE
const FARTHEST_ZONE = 14 * 60 * MINUTE

/** Milliseconds by which the server's clock is ahead of the phone's. */
let ahead = 0
let slack = BLIND_SLACK

/** Takes the time from an answer. Some servers keep it from pages of another address: the phone's own has to do then. */
export function setClock(date: string | null): void {
  const now = Date.parse(date ?? '')
  if (!now) return
  ahead = now - Date.now()
  slack = SLACK
}

export const serverNow = (): number => Date.now() + ahead

/**
 * Whether a record can have been made since a moment. Its date is written in the server's time zone, which nobody names, so
 * only the minutes past the half hour tell.
 */
export function canBeSince(date: string | undefined, moment: number): boolean {
  const made = getDate(date)
  if (!made) return true
  const from = moment - slack
  // Read as the world's time, since phones may be in a zone a quarter of an hour off.
  const distance = made.getTime() - made.getTimezoneOffset() * MINUTE - from
  const past = ((distance % ZONES) + ZONES) % ZONES
  return Math.abs(distance) < FARTHEST_ZONE + serverNow() - from && past <= serverNow() + slack - from
}
