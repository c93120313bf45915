import { formatDateTime } from '@/corekit'
import type { Activity } from '@/services/activity'

/** When an activity begins and ends, as far as that is known. */
export const timesOf = ({ StartTime, EndTime }: Activity, between: string) =>
  [formatDateTime(StartTime), formatDateTime(EndTime)].filter(Boolean).join(between)
