import type { ReactNode } from 'react'
import { StatusTag, type StatusKind } from '@/components/tag/StatusTag'

/** `OrderStatus` of an order. */
export const ResourceOrderStatus = {
  CHECK: 1,
  UNPAID: 2,
  COMPLETE: 4,
  ChECKFAILD: 8,
  /** Confirmed and, where it costs something, paid. */
  UNAPPROVAL: 10,
  CANCEL: 32,
  UNREFUND: 64,
  REFUND: 128,
  REFUNDFAILD: 138,
} as const

/** `CommentStatus` of an order. The name misleads: with 2 the evaluation is still to come. */
export const OrderCommentStatus = { NOEVALUATE: '', EVALUATED: 2 } as const

const Status = ResourceOrderStatus

type Label = readonly [text: string, kind: StatusKind]

const LABELS: Record<number, Label | undefined> = {
  [Status.UNPAID]: ['待支付', 'waiting'],
  [Status.COMPLETE]: ['已完成', 'over'],
  [Status.CANCEL]: ['已取消', 'over'],
  [Status.UNREFUND]: ['待退款', 'waiting'],
  [Status.REFUND]: ['退款成功', 'over'],
  [Status.CHECK]: ['待审核', 'waiting'],
  [Status.ChECKFAILD]: ['审核失败', 'refused'],
  [Status.REFUNDFAILD]: ['退款失败', 'refused'],
}

const REFUND_LABELS: Record<number, Label | undefined> = {
  [Status.UNREFUND]: ['处理中', 'active'],
  [Status.REFUND]: ['退款成功', 'over'],
  [Status.REFUNDFAILD]: ['退款失败', 'refused'],
}

const draw = ([text, kind]: Label) => <StatusTag kind={kind}>{text}</StatusTag>

export function renderResourceOrderStatus(orderStatus: number, commentStatus?: number | string | null): ReactNode {
  const isToBeEvaluated = orderStatus === Status.COMPLETE && commentStatus === OrderCommentStatus.EVALUATED
  return draw(isToBeEvaluated ? ['待评价', 'waiting'] : (LABELS[orderStatus] ?? ['待使用', 'active']))
}

/** How far a refund has come; nothing for an order without one. */
export function renderResourceRefundStatus(orderStatus: number): ReactNode {
  const label = REFUND_LABELS[orderStatus]
  return label && draw(label)
}
