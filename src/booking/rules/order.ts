import type { Id } from 'corekit'
import { composeControl, Validators, ValidatorControl } from 'corekit/format'
import type { InvoiceTitle } from 'services/cash'
import type { ResourceOrderRequest } from 'services/resource'
import { chosenDevices, type ChosenDevice } from './prices'
import type { SlotRange } from './slots'

/** Who books, as typed. */
export interface Booker {
  readonly name?: string
  readonly mobile?: string
  readonly email?: string
  readonly company?: string
}

/** The messages of all that is missing or wrong, in the order of the fields. */
export const checkBooker = ({ name, mobile, email, company }: Booker): string[] =>
  ValidatorControl(
    Validators.required(name, '姓名'),
    composeControl(mobile, '手机号码', Validators.required, Validators.cellphone),
    composeControl(email, '邮箱', Validators.required, Validators.email),
    Validators.required(company, '公司名称'),
  )

interface RoomBooking extends Booker {
  readonly resourceID: Id
  readonly parkID: Id | null
  /** "yyyy/MM/dd". */
  readonly day: string
  readonly range: SlotRange
  readonly devices?: readonly ChosenDevice[]
  readonly remark?: string
  /** Whether an invoice is wanted. */
  readonly check?: boolean
  readonly invoice?: InvoiceTitle | null
}

/** What the server takes as the booking of a room. */
export function roomOrder({ resourceID, day, range, invoice, ...booking }: RoomBooking): ResourceOrderRequest {
  return {
    BindTableName: 'KXResource',
    BindTableID: resourceID,
    ResourceID: resourceID,
    StartDate: `${day} ${range.start}`,
    EndDate: `${day} ${range.end}`,
    ContactPerson: booking.name,
    ContactMobile: booking.mobile?.replace(/\s/g, ''),
    ContactEmail: booking.email,
    CustomerName: booking.company,
    MemberName: booking.name,
    IsCashPay: booking.check,
    CashPayType: invoice?.Company ?? null,
    CashPayTypeValue: invoice?.InvoiceTypeID ?? null,
    CashInvoiceID: invoice?.ID ?? null,
    ParkID: booking.parkID,
    OrderItem: chosenDevices(booking.devices).map(({ ID, ResourceID, DeviceName, Price, selecCount }) => ({
      BindTableName: 'KXResourceDevice',
      BindTableID: ID,
      BindTableValue: DeviceName,
      ResourceID,
      Quantity: selecCount,
      Price,
    })),
    Description: booking.remark,
  }
}
