import type { Id } from '@/corekit'
import { ConfirmStatus } from '@/services/status'
import { StatusTag, type StatusWord } from './StatusTag'

/** A tab that narrows a list to one state by the server's code for it; an empty one asks for all. */
export interface StatusTab<Code extends Id = Id> {
  readonly title: StatusWord | '全部'
  readonly status: Code | ''
}

/** What has been handed in for review waits, has passed or has come back. The codes differ with what it is. */
export const reviewTabs = <Code extends Id>(
  waiting: Code,
  passed: Code,
  returned: Code,
): readonly StatusTab<Code>[] => [
  { title: '全部', status: '' },
  { title: '待审核', status: waiting },
  { title: '已通过', status: passed },
  { title: '已退回', status: returned },
]

/** Of what the park itself reviews: projects that want to move in, and institutions. */
export const parkReviewTabs = reviewTabs(ConfirmStatus.UNCONFIRM, ConfirmStatus.PASSED, ConfirmStatus.BACK)

/** A row is called like the tab for its state; nothing for a state without one. */
export function TabStatusTag({ tabs, status }: { tabs: readonly StatusTab[]; status: Id | undefined }) {
  const title = tabs.find(tab => String(tab.status) === String(status))?.title
  return title && title !== '全部' && <StatusTag word={title} />
}
