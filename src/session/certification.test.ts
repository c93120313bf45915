/*
 * Checks how a member's Certify list turns into a status text, a path, a company to administer and
 * role names. All but the role names start from the first entry of the current park, so the cases
 * vary the park, the order of entries and their state.
 */
import { beforeEach, expect, test } from 'vitest'
import type { MemberCertify } from '@/services/member'
import { administeredCompany, certifyPath, certifyStatusText, formatPermissionNames } from './certification'

beforeEach(() => localStorage.setItem('ParkID', '7'))

/**
 * IsValid is left out, so an entry is waiting unless a case sets it.
 */
const entry = (fields: Partial<MemberCertify>): MemberCertify => ({
  ID: 12,
  ParkID: 7,
  CompanyID: 301,
  ...fields,
})
/**
 * Passed, but in park 8: a lookup that ignored the park would answer 已认证 for it.
 */
const elsewhere = entry({ ID: 1, ParkID: 8, IsValid: true })

test.each<[string, MemberCertify[], text: string, path: string]>([
  ['never applied', [], '未认证', 'certify'],
  ['another park', [elsewhere], '未认证', 'certify'],
  ['waiting', [elsewhere, entry({})], '待审核', 'certifyDetail/12'],
  [
    'returned, then passed: the first counts',
    [entry({ IsValid: false }), entry({ ID: 13, IsValid: true })],
    '已退回',
    'certifyDetail/12',
  ],
  ['passed', [entry({ ParkID: '7', IsValid: true })], '已认证', 'certifyDetail/12'],
  ['left the company', [entry({ IsValid: true, IsCancel: true })], '已认证', 'certify'],
])('%s', (_, Certify, text, path) => {
  // Text and path can disagree: the text doesn't look at IsCancel, while the path then goes back
  // to the form.
  expect([certifyStatusText({ Certify }), certifyPath({ Certify })]).toEqual([text, path])
})

test('only an administrator in the current park has a staff', () => {
  const company = (fields: Partial<MemberCertify>) => administeredCompany({ Certify: [entry(fields)] })
  expect(company({ IsValid: true, Permission: [{ ID: 2 }, { ID: 1 }] })).toBe(301)
  expect(company({ Permission: [{ ID: 1 }] })).toBeUndefined()
  expect(company({ IsValid: true, Permission: [{ ID: 3 }] })).toBeUndefined()
  expect(company({ ParkID: 8, IsValid: true, Permission: [{ ID: 1 }] })).toBeUndefined()
  expect(administeredCompany(undefined)).toBeUndefined()
})

test('the roles of a certification, those that nobody knows left out', () => {
  // ID 9 has no name and adds nothing, not even a comma; the order of Permission is kept.
  expect(formatPermissionNames(entry({ Permission: [{ ID: 2 }, { ID: 9 }, { ID: 1 }] }))).toBe('企业员工,企业管理员')
  expect(formatPermissionNames(undefined)).toBe('')
})
