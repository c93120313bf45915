/*
 * Runs the two effects of the `common` model through the real `dispatch`, with the services behind
 * them stubbed, and checks what reaches `post`, the callback and `localStorage`. The import of the
 * model is there for its side effect of registering it. Park and token are set anew before each
 * test, while the stub of `post` serves the whole run.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { authProvider, dispatch } from '@/corekit'
import { authorizationService, type Account } from '@/services/authorization'
import { memberService, type MemberCertify } from '@/services/member'
import { workOrderService } from '@/services/workOrder'
import './common.model'

const posted = vi.spyOn(workOrderService, 'post').mockResolvedValue(42 as never)

beforeEach(() => {
  localStorage.setItem('ParkID', '7')
  authProvider.refreshToken({ access_token: 'a', uid: 1 })
})

test('a request carries what plain forms share, unless it says otherwise or goes out as it is', async () => {
  const callback = vi.fn()
  const data = { Subject: '灯坏了', Status: 1 }
  await dispatch({ type: 'common/submitWorkOrder', data, callback })
  // `data` is spread last, so its Status 1 replaces the default 0; `toMatchObject` ignores the
  // other defaults.
  expect(posted.mock.lastCall?.[0]).toMatchObject({
    Order: { ...data, ParkID: '7', ServiceMode: '线上服务', SourcesValue: '2' },
  })
  expect(callback).toHaveBeenCalledWith(42)
  // With `addData` the order must equal `data` exactly, without even a ParkID.
  await dispatch({ type: 'common/submitWorkOrder', data, addData: true, place: '我的反馈', callback })
  expect(posted).toHaveBeenLastCalledWith({ Order: data }, '我的反馈')
})

/**
 * Without `IsValid` an entry counts as pending.
 */
const entry = (fields: Partial<MemberCertify>): MemberCertify => ({ ID: 1, ParkID: 7, CompanyName: '甲', ...fields })

test.each<[string, MemberCertify[] | undefined, string]>([
  ['passed in this park', [entry({ ParkID: 8, IsValid: true }), entry({ IsValid: true, CompanyName: '乙' })], '乙'],
  ['passed elsewhere', [entry({ ParkID: 8, IsValid: true })], ''],
  ['pending', [entry({})], ''],
  ['returned', [entry({ IsValid: false })], ''],
  ['without any', undefined, ''],
])('the company in a form of somebody who is %s', async (_, Certify, companyName) => {
  const Account = { ID: 1, RealName: '林知夏', Mobile: '13800138000' } as Account
  vi.spyOn(authorizationService, 'getCurrentUser').mockResolvedValue(Account)
  vi.spyOn(memberService, 'get').mockResolvedValue({ ID: 2, AccountID: 1, Account, Certify })
  const callback = vi.fn()
  // Keeps a member loaded for an earlier row from answering for this one.
  await dispatch({ type: 'member/clean' })
  await dispatch({ type: 'common/getContactMsg', callback })
  expect(callback).toHaveBeenCalledWith(
    expect.objectContaining({ contactName: '林知夏', contactEmail: '', companyName }),
  )
  // An empty name must also overwrite the '乙' that the first row stored.
  expect(localStorage.getItem('CompanyName')).toBe(companyName)
})
