import { StatusTag, type StatusKind } from 'components/tag/StatusTag'

/** How the park's review of an institution stands, as the server codes it. */
export enum ConfirmStatus {
  ALL = '',
  UNCONFIRM = '1',
  PASSED = '2',
  BACK = '-1',
}

export const joinStatusTabs = [
  { title: '全部', Status: ConfirmStatus.ALL },
  { title: '待审核', Status: ConfirmStatus.UNCONFIRM },
  { title: '已通过', Status: ConfirmStatus.PASSED },
  { title: '已退回', Status: ConfirmStatus.BACK },
]

const KINDS: Partial<Record<ConfirmStatus, StatusKind>> = {
  [ConfirmStatus.UNCONFIRM]: 'waiting',
  [ConfirmStatus.PASSED]: 'active',
  [ConfirmStatus.BACK]: 'refused',
}

/** Nothing for a state that nobody knows. */
export function JoinStatusTag({ status }: { status: number | undefined }) {
  const tab = joinStatusTabs.find(({ Status }) => String(Status) === String(status))
  const kind = tab && KINDS[tab.Status]
  return kind && <StatusTag kind={kind}>{tab.title}</StatusTag>
}
