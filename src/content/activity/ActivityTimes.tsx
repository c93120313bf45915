import { Fragment } from 'react'
import { formatDateTime } from '@/corekit'
import type { Activity } from '@/services/activity'

/** When an activity begins and ends, as far as that is known. The end may stand on a second line, but in one piece. */
export const ActivityTimes = ({ activity, between }: { activity: Activity; between: string }) =>
  [activity.StartTime, activity.EndTime]
    .map(time => formatDateTime(time))
    .filter(Boolean)
    .map((time, i) => (
      <Fragment key={i}>
        {i > 0 && between}
        <span className="one-line">{time}</span>
      </Fragment>
    ))
