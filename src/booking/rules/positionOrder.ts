import { formatDate, ValidatorControl, Validators, type Id } from '@/corekit'
import type { ResourceOrderRequest, ResourceStatus } from '@/services/resource'
import { checkContact, orderOf, type Booking } from './order'

interface PositionBooking extends Booking {
  /** "yyyy-MM-dd". */
  readonly startDate: string
  readonly endDate: string
  readonly count: number
}

interface TypedBooking extends Omit<Partial<PositionBooking>, 'count'> {
  readonly count: number
  /** How many are free in these days; absent while nobody knows. */
  readonly freeItems?: number
}

/** The messages of all that is missing or wrong, in the order of the fields. */
export const checkPosition = ({ count, startDate = '', endDate = '', freeItems, ...booker }: TypedBooking): string[] =>
  ValidatorControl(
    Validators.required(count, '预订个数'),
    Validators.required(startDate, '租赁开始时间'),
    Validators.required(endDate, '租赁结束时间'),
    Validators.required(booker.name, '姓名'),
    Validators.requiredTrue(startDate <= endDate, '租赁开始时间不能大于结束时间'),
    Validators.requiredTrue(freeItems === undefined || freeItems >= count, '预订的资源已被占用'),
    checkContact(booker),
  )

/** The first free items of a resource; nothing when there are too few. */
export function pickFreeItemIds(count: number, status: ResourceStatus | undefined): Id[] | undefined {
  const free = (status?.Items ?? []).filter(({ Status }) => Status === 0)
  return free.length < count ? undefined : free.slice(0, count).map(({ ItemID }) => ItemID)
}

/** How many items of a resource an order holds. */
export const countOf = ({ Items = [] }: ResourceStatus, order: { ID: Id } | undefined): number =>
  Items.filter(({ OrderID }) => order && Number(OrderID) === Number(order.ID)).length

/** What the server takes as the booking of work stations or an advertising space. */
export const positionOrder = ({ startDate, endDate, count, ...booking }: PositionBooking): ResourceOrderRequest => ({
  ...orderOf(booking),
  StartDate: `${startDate} 00:00:00`,
  EndDate: formatDate(endDate, 'yyyy/MM/dd 23:59:00'),
  Pcs: count,
  CashID: booking.invoice?.ID ?? null,
})
