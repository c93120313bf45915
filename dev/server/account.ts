/*
 * Answers the requests about a person's account: reading and editing it, changing the mobile
 * number, setting a password and listing units. Handlers work on the account objects in the store
 * itself, so an assignment is already the save. They rely on fail to end the request, which is why
 * every check stands before the first change. A new number or a forgotten password takes two
 * requests, one that sends a code and one that takes it under the same purpose and number.
 */
import { sendCode, takeCode } from './core/codes'
import { paged } from './core/paged'
import { type Context, fail, get, put, requireUser } from './core/route'
import type { Account } from './seed'

/** What a person may change by hand. Pages send much more along, and the mobile number has its own way. */
const EDITABLE = ['NickName', 'RealName', 'Email', 'Gender', 'Birthday', 'Dept'] as const

const withMobile = ({ store }: Context<unknown>, mobile: string) =>
  store.accounts.find(({ Mobile }) => Mobile === mobile)

/**
 * Needs 6 to 20 characters that are neither all digits nor all letters: "123456" and "abcdef" are
 * refused, "abc123" passes. The repeat has no default, so leaving both out compares '' with
 * undefined and fails as a mismatch.
 */
function setPassword({ store }: Context<unknown>, account: Account, password = '', again?: string) {
  if (password !== again) fail(400, '两次输入的密码不一致！')
  if (!/^(?![0-9]+$)(?![a-zA-Z]+$).{6,20}$/.test(password)) fail(400, '密码长度6-20位,必须包含数字、字母或符号')
  store.passwords.set(account.ID, password)
  return true
}

export const accountRoutes = [
  get('Authorization/Index/GetCurrentUser', requireUser),
  get('Authorization/Index/GetEdit/:id', ctx => ({ Account: ownAccount(ctx), Positions: positionsOf(ctx) })),
  put<{ Account?: Partial<Account> }>('Authorization/Index/PutAccount/:id', ctx => {
    const account = ownAccount(ctx)
    const changes = ctx.body.Account ?? {}
    // Copies only the listed keys that the body really has. A missing key keeps its old value,
    // while one sent as an empty string clears it.
    Object.assign(account, Object.fromEntries(EDITABLE.filter(key => key in changes).map(key => [key, changes[key]])))
    return { Account: account }
  }),
  get('Authorization/Index/FastQuery', ctx => {
    requireUser(ctx)
    return paged(
      ctx.query,
      ctx.store.accounts.filter(({ Mobile }) => Mobile === ctx.query.text('Mobile')),
    )
  }),

  put<{ mobile?: string; password?: string }>('Authorization/Index/SendEditMobileCode', ctx => {
    const { mobile = '', password } = ctx.body
    if (ctx.store.passwords.get(requireUser(ctx).ID) !== password) fail(400, '登录密码错误')
    if (withMobile(ctx, mobile)) fail(400, '该手机号已被使用')
    sendCode(ctx, 'rebind', mobile)
    return true
  }),
  put<{ mobile?: string; code?: string }>('Authorization/Index/EditMobile', ctx => {
    const { mobile = '', code = '' } = ctx.body
    const account = requireUser(ctx)
    // Asked again here, because another account may have taken the number since the code was sent.
    if (withMobile(ctx, mobile)) fail(400, '该手机号已被使用')
    takeCode(ctx, 'rebind', mobile, code)
    // Has to run before Mobile is overwritten. A login name that was the old number follows to the
    // new one; a name of its own stays.
    if (account.LoginName === account.Mobile) account.LoginName = mobile
    account.Mobile = mobile
    return true
  }),

  put<{ Mobile?: string }>('Authorization/Index/SendGuestResetPwd', ctx => {
    const { Mobile = '' } = ctx.body
    if (!withMobile(ctx, Mobile)) fail(400, '该手机号尚未注册')
    sendCode(ctx, 'reset', Mobile)
    return true
  }),
  put<{ Mobile?: string; Code?: string; NewPassword?: string; ReNewPassword?: string }>(
    'Authorization/Index/GuestResetPwd',
    ctx => {
      const { Mobile = '', Code = '', NewPassword, ReNewPassword } = ctx.body
      const account = withMobile(ctx, Mobile) ?? fail(400, '该手机号尚未注册')
      takeCode(ctx, 'reset', Mobile, Code)
      return setPassword(ctx, account, NewPassword, ReNewPassword)
    },
  ),
  put<{ OldPassword?: string; NewPassword?: string; ReNewPassword?: string }>('Authorization/Index/ResetPwd', ctx => {
    const account = requireUser(ctx)
    const { OldPassword, NewPassword, ReNewPassword } = ctx.body
    if (ctx.store.passwords.get(account.ID) !== OldPassword) fail(400, '旧密码错误')
    return setPassword(ctx, account, NewPassword, ReNewPassword)
  }),

  get('OA/UserAuth/GetUserUnits', ctx =>
    positionsOf(ctx).map(({ UnitID, UnitName }) => ({ ID: UnitID, Name: UnitName })),
  ),
]

/** Each company of a person is a unit. */
function positionsOf(ctx: Context<unknown>) {
  // Dept belongs to the account, so every position of the person carries the same one. Only valid
  // certifications count.
  const { MemberID, Dept } = requireUser(ctx)
  return ctx.store.certifications
    .filter(certify => certify.MemberID === MemberID && certify.IsValid)
    .map(({ CompanyID, CompanyName, PositionName }) => {
      return { UnitID: CompanyID, UnitName: CompanyName, DeptName: Dept, PositionName, IsPartTime: false }
    })
}

function ownAccount(ctx: Context<unknown>): Account {
  const account = requireUser(ctx)
  // The route's id is text, so the account's number is turned into text to compare. Somebody
  // else's id ends in a 403.
  return String(account.ID) === ctx.id ? account : fail(403, '没有权限')
}
