export interface SentCode {
  purpose: 'login' | 'reset' | 'rebind'
  mobile: string
  code: string
  expires: number
}

/** What comes into being while people sign in. */
export const seedSession = () => ({
  /** 16 digits, like the longest ids of the real server. */
  // Phones remember some ids, so none may come back after a restart.
  lastID: 2026_0000_0000_0000 + (Date.now() % 1e12),
  accessTokens: new Map<string, { accountID: number; expires: number }>(),
  refreshTokens: new Map<string, number>(),
  codes: [] as SentCode[],
  sms: [] as { mobile: string; text: string }[],
  /** Social accounts that were authorised once, bound or not. */
  socialAccounts: [] as { OpenPlatformCode: string; OpenID: string; accountID?: number }[],
  loyaltyAwards: [] as { accountID: number; event: string }[],
  operations: [] as { accountID?: number; kind: string; record: unknown }[],
})

export const newID = (store: { lastID: number }) => ++store.lastID
