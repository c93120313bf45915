/*
 * Puts members with different certification entries before the three gates and checks both the
 * answer and the words that go with a refusal. The dialog, the toast and dispatch are mocks, so a
 * refusal is read from their last call. ParkID 7 is stored before each test, and entry builds
 * certifications for that park unless a row says otherwise.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { alert, toast } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import { checkCertifyAccess, checkCertifyAccessExact, checkMeetingRoomCertify } from '.'

vi.mock('@/corekit', () => ({ alert: vi.fn(), toast: { fail: vi.fn() }, dispatch: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.setItem('ParkID', '7')
})

const certify = vi.fn()
const entry = (fields: Partial<MemberCertify>): MemberCertify => ({ ID: 1, ParkID: 7, ...fields })

/** What the gate says: nothing if it lets in, else the beginning of its dialog or toast. */
function ask(gate: typeof checkCertifyAccess, name: string, Certify?: MemberCertify[]) {
  if (gate({ Certify }, name, certify)) return '进入'
  // The message is the second argument of alert but the first of toast.fail. The dialog is looked
  // at first, so a call left from an earlier question would be taken for this answer.
  const text = vi.mocked(alert).mock.lastCall?.[1] ?? vi.mocked(toast.fail).mock.lastCall?.[0]
  // The leftmost match wins: the text for a returned application holds both "退回" and "审核", and
  // "退回" stands first.
  return /企业用户|企业管理员|审核|退回/.exec(JSON.stringify(text))?.[0]
}

const passed = entry({ IsValid: true, PermissionNames: '企业员工' })
const returned = entry({ IsValid: false })

// An IsValid of null parts the two gates: by prefix it gets in, while the strict one offers the
// certification. "会议室预订（大）" is gated only by its beginning, "信息填报" only by its whole name. With a
// returned entry before a passed one, the first decides.
test.each<[string, MemberCertify[] | undefined, prefix: string, exact: string]>([
  ['物业报修', undefined, '企业用户', '企业用户'],
  ['物业报修', [entry({ ParkID: 8, IsValid: true })], '企业用户', '企业用户'],
  ['物业报修', [entry({ ParkID: '7' })], '审核', '审核'],
  ['物业报修', [returned, passed], '退回', '退回'],
  ['物业报修', [entry({ IsValid: false, CancelStatus: 2 })], '企业用户', '企业用户'],
  ['物业报修', [entry({ IsValid: null })], '进入', '企业用户'],
  ['物业报修', [passed], '进入', '进入'],
  ['会议室预订（大）', undefined, '企业用户', '进入'],
  ['政策', undefined, '进入', '进入'],
  ['信息填报', [passed], '进入', '企业管理员'],
  ['信息填报', [entry({ IsValid: true, PermissionNames: '业务管理员' })], '进入', '进入'],
])('%s with %o', (name, entries, prefix, exact) => {
  expect(ask(checkCertifyAccess, name, entries)).toBe(prefix)
  // Otherwise a dialog from the first gate would be read as the answer of the second.
  vi.clearAllMocks()
  expect(ask(checkCertifyAccessExact, name, entries)).toBe(exact)
})

test.each<[string, MemberCertify[] | undefined, string | undefined]>([
  ['工位预订', undefined, undefined],
  ['会议室预订', undefined, '请审核通过后使用'],
  ['会议室预订（大）', [entry({})], '您的认证申请正在审核，请审核通过后使用'],
  ['会议室预订', [returned], '您的认证申请已退回，请审核通过后使用'],
  ['会议室预订', [entry({ IsValid: false, CancelStatus: 2 })], '请审核通过后使用'],
  ['会议室预订', [passed], undefined],
])('the gate of the meeting rooms: %s with %o', (name, Certify, message) => {
  expect(checkMeetingRoomCertify({ Certify }, name)).toBe(message === undefined)
  expect(vi.mocked(toast.fail).mock.lastCall?.[0]).toBe(message)
})

test('"认证" opens the form, "取消" does not', () => {
  checkCertifyAccess(undefined, '通讯录', certify)
  const buttons = vi.mocked(alert).mock.lastCall?.[2] ?? []
  expect(buttons.map(({ text }) => text)).toEqual(['取消', '认证'])
  // "取消" carries no onPress, hence the optional call.
  buttons[0]?.onPress?.()
  expect(certify).not.toHaveBeenCalled()
  buttons[1]?.onPress?.()
  expect(certify).toHaveBeenCalledOnce()
})
