import { formatDateTime, ImageAuto } from 'corekit'
import type { Activity } from 'services/activity'
import './activity-row.css'
import { renderActivityStatusTag } from './activityStatus'

interface ActivityRowProps {
  activity: Activity
  /** Says as well how many can register. */
  withLimit?: boolean
  onOpen: () => void
}

/** An activity in a list. */
export function ActivityRow({ activity, withLimit, onOpen }: ActivityRowProps) {
  const { Title, StartTime, EndTime, AppliedMembers = 0, ApplyMembersMax = 0, Address } = activity
  return (
    <button type="button" className="activity-row" onClick={onOpen}>
      <span className="activity-row-picture">
        <ImageAuto path={activity.FileUsageUrl || activity.ImgUrls?.[0]} />
        {renderActivityStatusTag(activity)}
      </span>
      <span className="activity-row-text">
        <span className="activity-row-title">{Title}</span>
        <span>
          {formatDateTime(StartTime)} ~ {formatDateTime(EndTime)}
        </span>
        <span>{withLimit ? `已报名${AppliedMembers}人/限额${ApplyMembersMax}人` : `${AppliedMembers}人报名`}</span>
        <span>{Address}</span>
      </span>
    </button>
  )
}
