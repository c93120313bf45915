/*
 * Makes the orders of several people from BOOKINGS and puts those of seedOwnOrders after them.
 * Each booking becomes one order per day, with the person found by login, the resource by id, and
 * makeOrder building the order itself.
 */
import { makeOrder } from '../makeOrder'
import { moment } from './dates'
import { seedOwnOrders } from './ownOrders'
import { seedPeople } from './people'
import type { StoredOrder } from './records'
import { seedResources } from './resources'

/** Who has booked what: the day counted from today, and the half hours. The hall is taken all day. */
const BOOKINGS: [resourceID: number, login: string, days: number[], start: string, end: string][] = [
  [1, 'gunanqiao', [1, 2], '09:00', '09:30'],
  [1, 'xuwenxi', [0, 1, 3], '15:30', '17:00'],
  [2, 'luxingye', [0, 1, 2, 3], '10:00', '11:30'],
  [2, 'zhouyuan', [1, 4], '16:00', '17:00'],
  [4, 'gunanqiao', [0, 1, 2, 3, 4], '08:00', '23:59'],
  [6, 'zhouyuan', [1, 2], '09:30', '10:00'],
  [8, 'xuwenxi', [0, 1], '13:00', '18:00'],
  [12, 'luxingye', [1], '08:00', '12:00'],
  [18, 'gunanqiao', [5], '08:00', '18:00'],
]

export function seedOrders() {
  const { accounts } = seedPeople()
  const { resources } = seedResources()
  const orders = BOOKINGS.flatMap(([resourceID, login, days, start, end]) => {
    // An unknown login throws here, as the assertion checks nothing at run time.
    const { ID, RealName, Mobile } = accounts.find(({ LoginName }) => LoginName === login)!
    const resource = resources.find(entry => entry.ID === resourceID)!
    return days.map(day => {
      const times = { StartDate: moment(day, start), EndDate: moment(day, end) }
      return { resource, accountID: ID, body: { ...times, ContactPerson: RealName, ContactMobile: Mobile } }
    })
  }).map(({ resource, accountID, body }, i): StoredOrder => {
    // The list is flat by now, so i counts days, not bookings: the 22 orders get ids 8001 to 8022,
    // below 8101 where the own orders begin.
    return { ...makeOrder(resource, body, 8001 + i, accountID), OrderStatus: 10 }
  })
  const own = seedOwnOrders()
  return { ...own, orders: [...orders, ...own.orders] }
}
