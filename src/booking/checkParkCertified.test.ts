/*
 * Runs the check for park 1 against one member per case and compares both the returned verdict and
 * the message shown. The third column is the expected message; undefined there means that booking
 * is allowed and nothing is said.
 */
import { expect, test, vi } from 'vitest'
import { toast } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import { checkParkCertified } from './checkParkCertified'

const MISSING = '青屿湾园区未认证，请审核通过后使用'

// Park IDs appear as text and as numbers on purpose: '1' and 1 must both match.
test.each<[string, Partial<MemberCertify>[] | undefined, string | undefined]>([
  ['no list', undefined, MISSING],
  ['other parks only', [{ ParkID: 2, IsValid: true }], MISSING],
  ['pending', [{ ParkID: '1' }], '您在青屿湾园区的认证申请正在审核，请审核通过后使用'],
  ['returned', [{ ParkID: 1, IsValid: false }], '您在青屿湾园区的认证申请已退回，请审核通过后使用'],
  ['cancelled', [{ ParkID: 1, IsValid: false, CancelStatus: 2 }], MISSING],
  [
    'certified, with an older refusal behind',
    [
      { ParkID: '1', IsValid: true },
      { ParkID: 1, IsValid: false },
    ],
    undefined,
  ],
])('%s', (_, Certify, text) => {
  const info = vi.spyOn(toast, 'info').mockImplementation(() => undefined)
  const member = { ID: 1, AccountID: 1, Certify: Certify as MemberCertify[] }
  expect(checkParkCertified(member, '青屿湾', 1)).toBe(text === undefined)
  // The spy is new in each case, so without a message there is no last call and this is undefined.
  expect(info.mock.lastCall?.[0]).toBe(text)
  info.mockRestore()
})
