import type { StatusTab } from '@/components/tag/statusTabs'
import type { StatusWord } from '@/components/tag/StatusTag'
import { JobApplyStatus as Status } from '@/services/job'

/** The tabs of one's own applications, and what each asks for. */
export const jobApplyTabs: readonly StatusTab<Status>[] = [
  { title: '全部', status: '' },
  { title: '待审核', status: Status.Wating },
  { title: '审核通过', status: Status.Hadling },
  { title: '审核失败', status: Status.Back },
]

const WORDS: Readonly<Record<number, StatusWord | undefined>> = {
  [Status.Wating]: '待审核',
  [Status.Hadling]: '审核通过',
  [Status.Finish]: '已通过',
  [Status.Back]: '审核失败',
}

/** What stands beside an application. All rows of a tab are called like it; among all each is called after its own state. */
export const applyWord = (tab: Status | '', status: number): StatusWord | undefined => WORDS[tab === '' ? status : tab]
