import { otherLogin, type LoginType } from '@/corekit'

/** The codes that networks gave during this visit and that no page has used yet. */
const codes = new Map<string, LoginType>()

/**
 * Has a network sign its user in. The answer says whether somebody signs in to the app by it, and gives the query with
 * which the next page goes on: that of the binding beneath a sign-in page, or the present one.
 */
export async function authorise(type: LoginType, options: { isLogin: boolean }) {
  const { isLogin, type: network, code } = await otherLogin(type, options)
  codes.set(code, network)
  return { isLogin, query: `?type=${network}&thirdcode=${encodeURIComponent(code)}` }
}

/**
 * The network that gave a code found in an address: only if this visit asked for it, and only once. A link made by
 * somebody else could otherwise bind that person's social account to whoever opens it.
 */
export function takeCode(code: string | undefined): LoginType | undefined {
  const network = code === undefined ? undefined : codes.get(code)
  if (code !== undefined) codes.delete(code)
  return network
}
