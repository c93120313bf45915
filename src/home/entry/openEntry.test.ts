/*
 * Pins down the route that entryPath returns for an entry, given what the person has applied for
 * and, for offices, the IsAdmin key in local storage.
 */
import { afterEach, expect, test } from 'vitest'
import type { WorkOrderItem } from '@/services/workOrder'
import { entryPath } from './openEntry'

// The IsAdmin key set in one test would otherwise decide the office route in the next.
afterEach(() => localStorage.clear())

const applied = (Status: number | undefined) => ({ projectItems: [{ Order: { ID: 7, Status } } as WorkOrderItem] })

test('whoever has applied sees how that stands, unless it was cancelled', () => {
  // Status 0 is falsy but still a status, so the path ends in /0.
  expect(entryPath('create/ruzsq', applied(0))).toBe('applyDetail/7/0')
  expect(entryPath('create/ruzsq', applied(-5))).toBe('create/ruzsq')
  expect(entryPath('create/ruzsq', applied(undefined))).toBe('create/ruzsq')
  // An empty string stands for no applications, so the route comes back unchanged.
  expect(entryPath('create/ruzsq', { projectItems: '' })).toBe('create/ruzsq')
  expect(entryPath('create/fwjgrz', { applyDetailData: { ID: 9, Status: 1 } as never })).toBe('marketOrderDetail/9')
  expect(entryPath('create/fwjgrz', { applyDetailData: { ID: 9, Status: -5 } as never })).toBe('create/fwjgrz')
  expect(entryPath('repair', applied(0))).toBe('repair')
})

test('an administrator takes the offices of the company, others one for themselves', () => {
  expect(entryPath('create/soho', {})).toBe('create/SOHOPERSONAL')
  localStorage.setItem('IsAdmin', '1')
  expect(entryPath('create/soho', {})).toBe('create/soho')
})
