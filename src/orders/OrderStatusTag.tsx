import { StatusTag } from '@/components/tag/StatusTag'
import type { ResourceOrder } from '@/services/resource'
import { renderResourceOrderStatus } from './orderStatus'
import { isToBeConfirmed } from './pay/paid'

/** How an order stands. Nobody who has paid is told that the order still waits for the money. */
export const OrderStatusTag = ({ order }: { order: ResourceOrder }) =>
  isToBeConfirmed(order) ? (
    <StatusTag kind="active">待确认</StatusTag>
  ) : (
    renderResourceOrderStatus(order.OrderStatus, order.CommentStatus)
  )
