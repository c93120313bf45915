/*
 * Checks how payments begun and ended on the phone decide what may be done with an order of status
 * 2. Each row plays its payments through beginPayment, moves the clock and then asks orderActions
 * and mayBeClosed.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { ResourceOrder } from '@/services/resource'
import { orderActions } from '../orderRules'
import { beginPayment, mayBeClosed } from './paid'

const OPEN = ['close', 'pay']

// setSystemTime fakes the clock, which would otherwise stay shifted for the next row.
afterEach(() => void vi.useRealTimers())

test.each<[string, payments: (boolean | undefined)[], actions: string[], mayGo: boolean, minutes?: number]>([
  ['nothing was ever paid', [], OPEN, true],
  ['no payment has come through', [false], OPEN, true],
  ['the phone never tells how a payment ended', [undefined, false], OPEN, false],
  ['it has begun a payment some minutes ago', [undefined], OPEN, false, 14],
  ['it can’t take the money any more', [undefined], OPEN, true, 15],
  ['the phone has reported the money, of which the server knows nothing', [false, true], [], false],
])('an unpaid order, when %s', (name, payments, actions, mayGo, minutes = 0) => {
  // The length of the name serves as ID: rows with names of equal length would share their
  // payments.
  const order = { ID: name.length, OrderStatus: 2 } as ResourceOrder
  for (const isPaid of payments) {
    const end = beginPayment(order.ID)
    if (isPaid !== undefined) end(isPaid)
  }
  // After 14 minutes a payment still counts as under way; at 15 the comparison with < fails and
  // the order may be closed.
  vi.setSystemTime(Date.now() + minutes * 60_000)
  expect(orderActions(order)).toEqual(actions)
  expect(mayBeClosed(order)).toBe(mayGo)
})

test('where the storage is full, payments are known as long as the app runs', () => {
  const setItem = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  const [begun, paid] = [101, 102].map(ID => ({ ID, OrderStatus: 2 }) as ResourceOrder)
  beginPayment(begun!.ID)
  beginPayment(paid!.ID)(true)
  // The storage lacks both payments, so the answers below have to come from memory.
  setItem.mockRestore()
  expect(mayBeClosed(begun!)).toBe(false)
  expect(orderActions(paid!)).toEqual([])
})
