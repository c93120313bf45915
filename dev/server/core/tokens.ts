/*
 * Keeps sign-ins in the store as two maps, one from access token to account id and expiry, one
 * from refresh token to account id. Signing in fills both, a request's header is resolved against
 * the first, and a refresh token is taken out of the second.
 */
import { randomUUID } from 'node:crypto'
import type { Account, Store } from '../seed'

const LIFETIME = 2 * 60 * 60

/** Signs the account in; the answer is what every way of signing in gives. */
export function issueToken(store: Store, account: Account) {
  const access = randomUUID()
  const refresh = randomUUID()
  store.accessTokens.set(access, { accountID: account.ID, expires: Date.now() + LIFETIME * 1000 })
  store.refreshTokens.set(refresh, account.ID)
  return { access_token: access, token_type: 'bearer', expires_in: LIFETIME, refresh_token: refresh, uid: account.ID }
}

/** A refresh token serves once. */
export function takeRefreshToken(store: Store, token: string): Account | undefined {
  const id = store.refreshTokens.get(token)
  store.refreshTokens.delete(token)
  return store.accounts.find(account => account.ID === id)
}

export function accountOfToken(store: Store, header: string): Account | undefined {
  const token = store.accessTokens.get(header.replace(/^Bearer /, ''))
  return token && token.expires > Date.now()
    ? store.accounts.find(account => account.ID === token.accountID)
    : undefined
}

export function expireTokens(store: Store) {
  // Zero lies before the current time, so accountOfToken refuses these tokens, while refresh
  // tokens keep working.
  for (const token of store.accessTokens.values()) token.expires = 0
}
