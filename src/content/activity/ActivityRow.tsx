/*
 * Draws an activity as a single button with picture, status, title, times, count and address. What
 * a tap does is left to `onOpen`, and further buttons belong beside the row, since buttons can't
 * be nested.
 */
import { StatusTag } from '@/components/tag/StatusTag'
import { ImageAuto } from '@/corekit'
import type { Activity } from '@/services/activity'
import './activity-row.css'
import { activityStatusText } from './activityStatus'
import { ActivityTimes } from './ActivityTimes'

interface ActivityRowProps {
  activity: Activity
  /** Says as well how many can register. */
  withLimit?: boolean
  onOpen: () => void
}

/** An activity in a list. */
export function ActivityRow({ activity, withLimit, onOpen }: ActivityRowProps) {
  const { Title, AppliedMembers = 0, ApplyMembersMax, Address } = activity
  // With 12 registered and a maximum of 30, `withLimit` gives "已报名12人/限额30人"; without a maximum
  // the part from the slash on is missing. Rows without `withLimit` say "12人报名" and leave this
  // text unused.
  const limit = ApplyMembersMax === undefined ? '' : `/限额${ApplyMembersMax}人`
  return (
    <button type="button" className="activity-row" onClick={onOpen}>
      <span className="activity-row-picture">
        <ImageAuto path={activity.FileUsageUrl || activity.ImgUrls?.[0]} />
        <StatusTag word={activityStatusText(activity)} />
      </span>
      <span className="activity-row-text">
        <span className="item-title">{Title}</span>
        <span className="activity-row-times">
          <ActivityTimes activity={activity} between=" ~ " />
        </span>
        <span>{withLimit ? `已报名${AppliedMembers}人${limit}` : `${AppliedMembers}人报名`}</span>
        <span>{Address}</span>
      </span>
    </button>
  )
}
