import type { StatusKind } from '@/components/tag/StatusTag'
import { JobApplyStatus } from '@/services/job'

interface Label {
  title: string
  kind: StatusKind
}

const labels: Readonly<Record<number, Label | undefined>> = {
  [JobApplyStatus.Wating]: { title: '待审核', kind: 'waiting' },
  [JobApplyStatus.Hadling]: { title: '审核通过', kind: 'active' },
  [JobApplyStatus.Finish]: { title: '已通过', kind: 'active' },
  [JobApplyStatus.Back]: { title: '审核失败', kind: 'refused' },
}

/** The tabs of one's own applications, and what each asks for. */
export const jobApplyTabs: readonly { title: string; status: JobApplyStatus | '' }[] = [
  { title: '全部', status: '' },
  { title: '待审核', status: JobApplyStatus.Wating },
  { title: '审核通过', status: JobApplyStatus.Hadling },
  { title: '审核失败', status: JobApplyStatus.Back },
]

/** What stands beside an application. All rows of a tab are called like it; among all each is called after its own state. */
export const applyLabel = (tab: JobApplyStatus | '', status: number): Label | undefined =>
  labels[tab === '' ? status : tab]
