import { type Context, del, fail, get, post, requireUser } from './core/route'
import { issueToken } from './core/tokens'
import { checkClient } from './oauth'

/** The networks by base path, with their code in a binding and the grant they are exchanged by. */
const NETWORKS = [
  { path: 'Wechat/Index', platform: 'WeChat', grant: 'verification_code' },
  { path: 'QQ/Index', platform: 'QQ', grant: 'token' },
  { path: 'Weibo/Index', platform: 'WeiBo', grant: 'token' },
]

interface Exchange {
  client_id?: string
  client_secret?: string
  grant_type?: string
  code?: string
}

/**
 * The network's own servers are played here. A code names the person, with anything after a dot: "zhang" and
 * "zhang.7" are the same one.
 */
function exchangeCode({ store }: Context<unknown>, platform: string, code: string) {
  const person = code.split('.')[0] || fail(400, '授权已失效，请重新授权')
  const OpenID = `${platform}-${person}`
  const known = store.socialAccounts.find(entry => entry.OpenID === OpenID)
  if (known) return known
  const fresh: (typeof store.socialAccounts)[number] = { OpenPlatformCode: platform, OpenID }
  store.socialAccounts.push(fresh)
  return fresh
}

const find = ({ store, query }: Context<unknown>, platform: string) =>
  store.socialAccounts.find(
    ({ OpenPlatformCode, OpenID }) => OpenPlatformCode === platform && OpenID === query.text('openID'),
  )

export const socialRoutes = [
  ...NETWORKS.flatMap(({ path, platform, grant }) => [
    post<Exchange>(`${path}/access_token`, ctx => {
      const { client_id, client_secret, grant_type, code = '' } = ctx.body
      checkClient(client_id, client_secret)
      if (grant_type !== grant) fail(400, '不支持的授权方式')
      const { OpenID, accountID } = exchangeCode(ctx, platform, code)
      const account = ctx.store.accounts.find(({ ID }) => ID === accountID)
      return { ...(account && issueToken(ctx.store, account)), openid: OpenID }
    }),
    // False where the social account is unknown or somebody else's, and for a second one of the same network.
    post(`${path}/Bind`, ctx => {
      const { ID } = requireUser(ctx)
      const social = find(ctx, platform)
      const taken = ctx.store.socialAccounts.some(
        entry => entry !== social && entry.OpenPlatformCode === platform && entry.accountID === ID,
      )
      if (!social || taken || (social.accountID ?? ID) !== ID) return false
      social.accountID = ID
      return true
    }),
    del(`${path}/UnBind`, ctx => {
      const { ID } = requireUser(ctx)
      const social = find(ctx, platform)
      if (social?.accountID !== ID) return false
      delete social.accountID
      return true
    }),
  ]),
  get('Authorization/Index/AccountAccess', ctx => {
    const { ID } = requireUser(ctx)
    return ctx.store.socialAccounts
      .filter(({ accountID }) => accountID === ID)
      .map(({ OpenPlatformCode, OpenID }) => ({ OpenPlatformCode, OpenID }))
  }),
]
