import { expect, test } from 'vitest'
import type { ResourceOrder } from '@/services/resource'
import { orderActions } from '../orderRules'
import { beginPayment, mayBeClosed } from './paid'

const OPEN = ['close', 'pay']

test.each<[string, payments: (boolean | undefined)[], actions: string[], mayGo: boolean]>([
  ['nothing was ever paid', [], OPEN, true],
  ['no payment has come through', [false], OPEN, true],
  ['the phone never tells how a payment ended', [undefined, false], OPEN, false],
  ['the phone has reported the money, of which the server knows nothing', [false, true], [], false],
])('an unpaid order, when %s', (name, payments, actions, mayGo) => {
  const order = { ID: name.length, OrderStatus: 2 } as ResourceOrder
  for (const isPaid of payments) {
    const end = beginPayment(order.ID)
    if (isPaid !== undefined) end(isPaid)
  }
  expect(orderActions(order)).toEqual(actions)
  expect(mayBeClosed(order)).toBe(mayGo)
})
