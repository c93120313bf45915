/*
 * Checks the messages for a booker's faulty fields, and the request body built from a room
 * booking, first with the least input and then with everything filled in.
 */
import { expect, test } from 'vitest'
import { checkBooker, roomOrder } from './order'

/**
 * The spaces in the number must pass the check, yet be gone from `ContactMobile`.
 */
const booker = { name: '林知夏', mobile: '138 0013 8000', email: 'lin@example.com', company: '青屿澄衡' }

// Each row is spread over the valid booker, so an explicit undefined removes a field. An empty
// field reports only that it is missing, not a wrong format too.
test.each([
  [{}, ''],
  [{ name: '', email: 'lin@' }, '姓名不能为空,邮箱格式不正确'],
  [{ mobile: '1380013', company: undefined }, '手机号码格式不正确,公司名称不能为空'],
  [{ mobile: undefined, email: '' }, '手机号码不能为空,邮箱不能为空'],
])('a booker with %j', (wrong, messages) => expect(checkBooker({ ...booker, ...wrong }).join()).toBe(messages))

test('the body of a booking', () => {
  const device = (ID: number, selecCount?: number) => {
    return { ID, ResourceID: 1, DeviceName: '桌签制作', Price: 5, Unit: '个', selecCount }
  }
  const plain = { ...booker, resourceID: '1', parkID: '1', day: '2026/12/23', range: { start: '22:00', end: '23:59' } }
  // `Description` is absent here because JSON drops undefined, while the nulls stay and must be
  // listed.
  const body = {
    BindTableName: 'KXResource',
    BindTableID: '1',
    ResourceID: '1',
    StartDate: '2026/12/23 22:00',
    EndDate: '2026/12/23 23:59',
    ContactPerson: '林知夏',
    ContactMobile: '13800138000',
    ContactEmail: 'lin@example.com',
    CustomerName: '青屿澄衡',
    MemberName: '林知夏',
    IsCashPay: false,
    CashPayType: null,
    CashPayTypeValue: null,
    CashInvoiceID: null,
    ParkID: '1',
    OrderItem: [],
  }
  // As it goes over the wire.
  expect(JSON.parse(JSON.stringify(roomOrder(plain)))).toEqual(body)

  const invoice = { ID: 9, Company: '公司', InvoiceTypeID: 2, BindTableName: 'KXResource', BindTableID: 1001 }
  // Only the device with a count above zero becomes an order item; 0 and no count are both left
  // out.
  const full = {
    ...plain,
    remark: '请备座签',
    check: true,
    invoice,
    devices: [device(11, 2), device(12, 0), device(13)],
  }
  expect(roomOrder(full)).toEqual({
    ...body,
    IsCashPay: true,
    CashPayType: '公司',
    CashPayTypeValue: 2,
    CashInvoiceID: 9,
    OrderItem: [
      {
        BindTableName: 'KXResourceDevice',
        BindTableID: 11,
        BindTableValue: '桌签制作',
        ResourceID: 1,
        Quantity: 2,
        Price: 5,
      },
    ],
    Description: '请备座签',
  })
})
