import type { ReactNode } from 'react'
import { StatusTag, type StatusWord } from '@/components/tag/StatusTag'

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

const WORDS: Readonly<Record<number, StatusWord | undefined>> = {
  [Status.UNPAID]: '待支付',
  [Status.COMPLETE]: '已完成',
  [Status.CANCEL]: '已取消',
  [Status.UNREFUND]: '待退款',
  [Status.REFUND]: '退款成功',
  [Status.CHECK]: '待审核',
  [Status.ChECKFAILD]: '审核失败',
  [Status.REFUNDFAILD]: '退款失败',
}

export function renderResourceOrderStatus(orderStatus: number, commentStatus?: number | string | null): ReactNode {
  const isToBeEvaluated = orderStatus === Status.COMPLETE && commentStatus === OrderCommentStatus.EVALUATED
  return <StatusTag word={isToBeEvaluated ? '待评价' : (WORDS[orderStatus] ?? '待使用')} />
}

/** How far a refund has come; nothing for an order without one. */
export function renderResourceRefundStatus(orderStatus: number): ReactNode {
  if (orderStatus === Status.UNREFUND) return <StatusTag word="处理中" />
  const word = orderStatus === Status.REFUND || orderStatus === Status.REFUNDFAILD ? WORDS[orderStatus] : undefined
  return word && <StatusTag word={word} />
}
