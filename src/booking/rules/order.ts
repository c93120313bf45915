import type { Id } from '@/corekit'
import { composeControl, Validators, ValidatorControl } from '@/corekit/format'
import type { InvoiceTitle } from '@/services/cash'
import type { ResourceOrderRequest } from '@/services/resource'
import { chosenDevices, type ChosenDevice } from './prices'
import type { SlotRange } from './slots'

/** Who books, as typed. */
export interface Booker {
  readonly name?: string
  readonly mobile?: string
  readonly email?: string
  readonly company?: string
  /** What the server knows of them stands in the form, or can't be had. */
  readonly isFilledIn?: boolean
}

/** The messages of all that is missing or wrong, in the order of the fields. */
export const checkBooker = (booker: Booker): string[] =>
  ValidatorControl(Validators.required(booker.name, '姓名'), checkContact(booker))

export const checkContact = ({ mobile, email, company }: Booker): string[] =>
  ValidatorControl(
    composeControl(mobile, '手机号码', Validators.required, Validators.cellphone),
    composeControl(email, '邮箱', Validators.required, Validators.email),
    Validators.required(company, '公司名称'),
  )

export interface Booking extends Booker {
  readonly resourceID: Id
  readonly parkID: Id | null
  readonly remark?: string
  /** Whether an invoice is wanted. */
  readonly check?: boolean
  readonly invoice?: InvoiceTitle | null
}

interface RoomBooking extends Booking {
  /** "yyyy/MM/dd". */
  readonly day: string
  readonly range: SlotRange
  readonly devices?: readonly ChosenDevice[]
}

/** What the orders of rooms and of positions have in common. */
export const orderOf = ({ resourceID, invoice, ...booking }: Booking) => ({
  BindTableName: 'KXResource' as const,
  BindTableID: resourceID,
  ResourceID: resourceID,
  ContactPerson: booking.name,
  ContactMobile: booking.mobile?.replace(/\s/g, ''),
  ContactEmail: booking.email,
  CustomerName: booking.company,
  MemberName: booking.name,
  IsCashPay: booking.check ?? false,
  CashInvoiceID: invoice?.ID ?? null,
  ParkID: booking.parkID,
  Description: booking.remark,
})

/** What the server takes as the booking of a room. */
export function roomOrder({ day, range, ...booking }: RoomBooking): ResourceOrderRequest {
  return {
    ...orderOf(booking),
    StartDate: `${day} ${range.start}`,
    EndDate: `${day} ${range.end}`,
    CashPayType: booking.invoice?.Company ?? null,
    CashPayTypeValue: booking.invoice?.InvoiceTypeID ?? null,
    OrderItem: chosenDevices(booking.devices).map(({ ID, ResourceID, DeviceName, Price, selecCount }) => ({
      BindTableName: 'KXResourceDevice',
      BindTableID: ID,
      BindTableValue: DeviceName,
      ResourceID,
      Quantity: selecCount,
      Price,
    })),
  }
}
