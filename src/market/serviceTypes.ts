import { setEventWithLabel, type Id, type TrackingEvent } from '@/corekit'
import type { Tag } from '@/services/tag'

/** The dictionaries of the marketplace. */
export const TYPES = 'CATALOGUE/fuwlx'
export const CITIES = 'service/fuwcs'

const FIRST = 829_631_536_038_110
const STEP = 256

/** Records that a list was opened with one of the eight types that have an event of their own, in their order. */
export function trackType(id: Id | undefined, events: readonly TrackingEvent[]): void {
  const event = events[(Number(id) - FIRST) / STEP]
  if (event) setEventWithLabel(event)
}

/** Names that a record holds in one text. */
export const splitNames = (names: string | undefined) => (names ?? '').split(',').filter(Boolean)

/** The types to choose from, with an empty id for all of them. */
export const typeEntries = (tags: readonly Tag[] = []) => [
  { id: '', name: '全部' },
  ...tags.map(({ ID, TagName }) => ({ id: String(ID), name: TagName })),
]
