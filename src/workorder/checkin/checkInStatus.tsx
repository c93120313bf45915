/*
 * Holds the review statuses of move-in applications, as tabs to filter by and as coloured labels.
 */
import { StatusTag } from '@/components/tag/StatusTag'
import type { Id } from '@/corekit'

const ConfirmStatus = { ALL: '', UNCONFIRM: '1', PASSED: '2', BACK: '-1' } as const

export const checkInTabs = [
  { title: '全部', status: ConfirmStatus.ALL },
  { title: '待审核', status: ConfirmStatus.UNCONFIRM },
  { title: '已通过', status: ConfirmStatus.PASSED },
  { title: '已退回', status: ConfirmStatus.BACK },
]

/**
 * Compared as a string, so 2 and '2' give the same label. Undefined becomes 'undefined', matches
 * no case and gives null, as does an unknown status.
 */
export function checkInStatusLabel(status: Id | undefined) {
  switch (String(status)) {
    case ConfirmStatus.UNCONFIRM:
      return <StatusTag kind="waiting">待审核</StatusTag>
    case ConfirmStatus.PASSED:
      return <StatusTag kind="active">已通过</StatusTag>
    case ConfirmStatus.BACK:
      return <StatusTag kind="refused">已退回</StatusTag>
    default:
      return null
  }
}
