/*
 * Names the states of an activity by number and turns the one an activity carries into the word
 * shown for it.
 */
import type { StatusWord } from '@/components/tag/StatusTag'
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

const WORDS: Readonly<Record<number, StatusWord | undefined>> = {
  [ActivityStatus.SignUp]: '报名中',
  [ActivityStatus.OnGoing]: '进行中',
  [ActivityStatus.Finish]: '已结束',
  [ActivityStatus.UnStart]: '未开始',
}

/**
 * An absent status counts as -1, which WORDS does not list, so it reads 未发布, as an unknown number
 * such as 9 does.
 */
export const activityStatusText = ({ ActivityStatus: status = ActivityStatus.unPublish }: Activity): StatusWord =>
  WORDS[status] ?? '未发布'
