/*
 * Logs people in by password, by a code sent to their mobile, or by refresh token, and answers
 * with what issueToken returns. Each route checks the client before anything else. The login by
 * code takes two calls: authorize sends the code, then the GET on access_token takes it and, for a
 * new number, creates the account and its member.
 */
import { sendCode, takeCode } from './core/codes'
import { type Context, fail, get, post } from './core/route'
import { issueToken, takeRefreshToken } from './core/tokens'
import type { Account, Store } from './seed'
import { newID } from './seed/session'
import { CLIENT, OAUTH_PATH } from './settings'

interface TokenRequest {
  client_id?: string
  client_secret?: string
  grant_type?: string
  username?: string
  password?: string
  refresh_token?: string
}

export function checkClient(id?: string, secret?: string) {
  if (id !== CLIENT.id || secret !== CLIENT.secret) fail(400, '应用未获授权')
}

function withPassword({ body, store }: Context<TokenRequest>): Account {
  const { username, password } = body
  // An empty username must not match, since accounts made by createAccount have an empty Email.
  const account = store.accounts.find(
    ({ LoginName, Mobile, Email }) => username && [LoginName, Mobile, Email].includes(username),
  )
  // Accounts made through a code get no password here, so the lookup can yield undefined; without
  // the !password test a request lacking a password would equal it.
  if (!account || !password || store.passwords.get(account.ID) !== password) return fail(400, '用户名或密码错误')
  return account
}

/** A number that nobody has yet gets an account. */
function withCode(ctx: Context<unknown>): Account {
  const mobile = ctx.query.text('username')
  // Stands before the lookup, so that an error thrown here also prevents a new account.
  takeCode(ctx, 'login', mobile, ctx.query.text('code'))
  return ctx.store.accounts.find(({ Mobile }) => Mobile === mobile) ?? createAccount(ctx.store, mobile)
}

function createAccount(store: Store, mobile: string): Account {
  // The member's ID is drawn here as well, because account and member point at each other. A
  // mobile ending in 1234 gets the nickname 用户1234.
  const account: Account = {
    ID: newID(store),
    MemberID: newID(store),
    UserName: mobile,
    LoginName: mobile,
    NickName: `用户${mobile.slice(-4)}`,
    RealName: '',
    Mobile: mobile,
    Email: '',
    Gender: 0,
    Birthday: null,
    Avatar: '',
    Dept: '',
  }
  store.accounts.push(account)
  // Without this entry memberOf would answer 404 for the new account.
  store.members.push({ ID: account.MemberID, AccountID: account.ID, MemberRoleID: 1, MemberRole: '公众会员' })
  return account
}

export const oauthRoutes = [
  post<TokenRequest>(`${OAUTH_PATH}/access_token`, ctx => {
    const { client_id, client_secret, grant_type, refresh_token = '' } = ctx.body
    checkClient(client_id, client_secret)
    if (grant_type === 'password') return issueToken(ctx.store, withPassword(ctx))
    if (grant_type !== 'refresh_token') return fail(400, '不支持的登录方式')
    // A nullish result from takeRefreshToken becomes a 400 that asks for a new login.
    return issueToken(ctx.store, takeRefreshToken(ctx.store, refresh_token) ?? fail(400, '登录已失效，请重新登录'))
  }),
  get(`${OAUTH_PATH}/access_token`, ctx => {
    checkClient(ctx.query.text('client_id'), ctx.query.text('client_secret'))
    if (ctx.query.text('grant_type') !== 'authorization_mobile') fail(400, '不支持的登录方式')
    return issueToken(ctx.store, withCode(ctx))
  }),
  get(`${OAUTH_PATH}/authorize`, ctx => {
    checkClient(ctx.query.text('client_id'), ctx.query.text('client_secret'))
    if (ctx.query.text('response_type') !== 'mobile') fail(400, '不支持的登录方式')
    sendCode(ctx, 'login', ctx.query.text('username'))
    return true
  }),
]
