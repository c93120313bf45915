import { formatDateTime, ImageAuto } from 'corekit'
import type { Activity } from 'services/activity'
import './activity-row.css'
import { renderActivityStatusTag } from './activityStatus'

/** An activity in a list. */
export function ActivityRow({ activity, onOpen }: { activity: Activity; onOpen: () => void }) {
  const { Title, StartTime, EndTime, AppliedMembers = 0, Address, FileUsageUrl, ImgUrls } = activity
  return (
    <button type="button" className="activity-row" onClick={onOpen}>
      <span className="activity-row-picture">
        <ImageAuto path={FileUsageUrl || ImgUrls?.[0]} />
        {renderActivityStatusTag(activity)}
      </span>
      <span className="activity-row-text">
        <span className="activity-row-title">{Title}</span>
        <span>
          {formatDateTime(StartTime)} ~ {formatDateTime(EndTime)}
        </span>
        <span>{AppliedMembers}人报名</span>
        <span>{Address}</span>
      </span>
    </button>
  )
}
