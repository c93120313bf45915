import type { ReactNode } from 'react'
import { TrackingEvents } from '@/components/tracking'
import { alert, type TrackingEvent } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { ResourceOrderStatus as Status } from '../orderStatus'
import './refund.css'
import type { RefundEffect } from './refundEffects'

/** The next step that a person can take towards a refund. */
export interface RefundStep {
  effect: RefundEffect
  /** Text of its button. */
  text: string
  title: string
  message: (order: ResourceOrder) => ReactNode
  /** Said once the server has agreed; the detail has a text of its own for some. */
  done: string
  doneInDetail?: string
  event: TrackingEvent
}

const request = {
  title: '退款提示',
  message: ({ TotalAmount }: ResourceOrder) => (
    <>
      本次申请退款金额为<span className="refund-amount">￥{TotalAmount}</span>,是否继续？
    </>
  ),
  done: '您已提交退款申请成功。',
  event: TrackingEvents.applyRefund,
}

const steps: Record<number, RefundStep | undefined> = {
  // The server takes the cancellation of a paid order as the request for its money.
  [Status.UNAPPROVAL]: {
    ...request,
    effect: 'cancelOrder',
    text: '申请退款',
    doneInDetail: '您已重新提交退款申请成功。',
  },
  [Status.UNREFUND]: {
    effect: 'cancelRefundOrder',
    text: '取消申请',
    title: '操作提示',
    message: () => '取消后管理员将无法收到此退款申请，是否确认取消申请？',
    done: '退款申请已取消成功。',
    event: TrackingEvents.cancellationRefundApplication,
  },
  [Status.REFUNDFAILD]: { ...request, effect: 'reRefundOrder', text: '重新申请' },
}

export const refundStepOf = ({ OrderStatus }: ResourceOrder): RefundStep | undefined => steps[OrderStatus]

export function askForStep({ title, message }: RefundStep, order: ResourceOrder, take: () => unknown): void {
  alert(title, message(order), [{ text: '取消' }, { text: '确定', onPress: take }])
}
