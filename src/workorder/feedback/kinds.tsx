/*
 * Fixed choices for feedback: the types of problem, the tabs by status, and a tag that puts a
 * status into words.
 */
import { StatusTag, type StatusKind } from '@/components/tag/StatusTag'
import { WorkOrderStatus } from '@/services/status'

export const feedbackTypes = [
  { title: '功能异常', content: '不能正常使用现有功能' },
  { title: '使用建议', content: '用的不满意的地方都提过来吧' },
  { title: '功能需求', content: '现有功能不能满足' },
  { title: '系统闪退', content: 'APP意外退出，闪退' },
]

/**
 * The first tab stands for no single status, which is why LABELS has no entry for it.
 */
export const feedbackStatusTabs = [
  { title: '全部', Status: WorkOrderStatus.All },
  { title: '待受理', Status: WorkOrderStatus.Wating },
  { title: '处理中', Status: WorkOrderStatus.Hadling },
  { title: '已完成', Status: WorkOrderStatus.Finish },
  { title: '已退回', Status: WorkOrderStatus.Back },
]

const LABELS: Partial<Record<number, [StatusKind, string]>> = {
  [WorkOrderStatus.Wating]: ['waiting', '待受理'],
  [WorkOrderStatus.Hadling]: ['active', '处理中'],
  [WorkOrderStatus.Finish]: ['over', '已完成'],
  [WorkOrderStatus.Back]: ['refused', '已退回'],
}

/** Nothing for a status without a label, such as that of a cancelled order. */
export function FeedbackStatusTag({ status }: { status: number }) {
  // The empty array keeps the destructuring from failing on a status without a label; kind is then
  // undefined, and so is the result.
  const [kind, text] = LABELS[status] ?? []
  return kind && <StatusTag kind={kind}>{text}</StatusTag>
}
