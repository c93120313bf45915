import { StatusTag, type StatusKind } from '@/components/tag/StatusTag'

/** How the park's review of an institution stands; the list asks for each by its code, and for all by an empty one. */
export const joinStatusTabs: readonly { title: string; Status: string; kind?: StatusKind }[] = [
  { title: '全部', Status: '' },
  { title: '待审核', Status: '1', kind: 'waiting' },
  { title: '已通过', Status: '2', kind: 'active' },
  { title: '已退回', Status: '-1', kind: 'refused' },
]

/** Nothing for a state that nobody knows. */
export function JoinStatusTag({ status }: { status: number | undefined }) {
  const { title, kind } = joinStatusTabs.find(({ Status }) => Status === String(status)) ?? {}
  return kind && <StatusTag kind={kind}>{title}</StatusTag>
}
