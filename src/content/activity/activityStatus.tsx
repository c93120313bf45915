import { StatusTag, type StatusKind } from '@/components/tag/StatusTag'
import type { Activity } from '@/services/activity'

export enum ActivityStatus {
  unPublish = -1,
  UnStart = 0,
  /** Open for registration. */
  SignUp = 1,
  /** Taking place; people sign in. */
  OnGoing = 2,
  Finish = 5,
}

const NOT_PUBLISHED: [string, StatusKind] = ['未发布', 'over']

const looks: Readonly<Record<number, [string, StatusKind] | undefined>> = {
  [ActivityStatus.SignUp]: ['报名中', 'waiting'],
  [ActivityStatus.OnGoing]: ['进行中', 'active'],
  [ActivityStatus.Finish]: ['已结束', 'over'],
  [ActivityStatus.UnStart]: ['未开始', 'over'],
}

const lookOf = ({ ActivityStatus: status = ActivityStatus.unPublish }: Activity) => looks[status] ?? NOT_PUBLISHED

export const activityStatusText = (activity: Activity): string => lookOf(activity)[0]

/** A small label for the picture of an activity in a list. */
export function renderActivityStatusTag(activity: Activity) {
  const [text, kind] = lookOf(activity)
  return <StatusTag kind={kind}>{text}</StatusTag>
}
