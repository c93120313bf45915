/** What the server answers to a sign-in. */
export interface TokenAnswer {
  access_token: string
  token_type?: string
  /** Seconds. */
  expires_in?: number
  refresh_token?: string
  /** Account of the person. */
  uid?: string | number
  /** Further ids that a server may give along. */
  sid?: string
  rid?: string
}

export interface TokenRecord {
  answer: TokenAnswer
  /** Whether the token may be renewed. */
  autoRefresh: boolean
  /** From when on, before it expires; absent when the server named no end. */
  renewAt?: number
}

export const TOKEN_KEY = 'auth'

/** Read anew each time: another open tab may have renewed the token or signed out. */
export const readToken = (): TokenRecord | undefined => parse(localStorage.getItem(TOKEN_KEY))

/** Whose token a stored text holds. */
export const personIn = (stored: string | null): string | number | undefined => parse(stored)?.answer.uid

function parse(stored: string | null): TokenRecord | undefined {
  try {
    const record = JSON.parse(stored ?? 'null') as TokenRecord | null
    return record?.answer?.access_token ? record : undefined
  } catch {
    return undefined
  }
}

export function keepToken(answer: TokenAnswer, autoRefresh: boolean): void {
  const record: TokenRecord = { answer, autoRefresh }
  if (answer.expires_in) {
    const lifetime = answer.expires_in * 1000
    // Early enough for requests that take their time, but not at once for a token that lives shortly.
    record.renewAt = Date.now() + lifetime - Math.min(60_000, lifetime / 10)
  }
  localStorage.setItem(TOKEN_KEY, JSON.stringify(record))
}

export const dropToken = (): void => localStorage.removeItem(TOKEN_KEY)
