/** What the host puts on the window as `server` and `client`. Any of it may be missing. */
export interface ServerSettings {
  /** Root of the park server: an address, or a path at the page's own. */
  url?: string
  /** `oauth2Url`: base of the sign-in, below the root or an address. Then whether a sign-in is renewed, and made again. */
  auth?: { oauth2Url?: string; autoRefreshToken?: boolean; autoLogin?: boolean }
  /** How the app introduces itself to the sign-in: its id and its secret. */
  apiKey?: { apiKey?: string; secret?: string }
  /** Where the social networks lead back to. */
  redirectUrl?: { qqredirect_uri?: string; weiboredirect_uri?: string }
  /** The numbers of the park's service and of its emergency service. */
  userMobile?: { adminPhone?: string; aboutUsMobile?: string }
  /** What people send who recommend the app. */
  shareApp?: { title?: string; content?: string; logo?: string; url?: string }
}

export interface ClientSettings {
  /** "white" for the white sign-in pages. */
  theme?: string
  /** Whether pages and drawers draw title bars. */
  showheader?: boolean
  /** Picture of shares that have none. */
  thirdshareLogo?: string
  /** Whether the page runs in the park's own phone app: questionnaires then ask for a sign-in. */
  isKestrixApp?: boolean
}

/** The host's settings as they are at this moment: the host may set or change them after the start. */
export const hostSettings = {
  get server(): ServerSettings {
    return (window as { server?: ServerSettings }).server ?? {}
  },
  get client(): ClientSettings & { showheader: boolean } {
    const { client } = window as { client?: ClientSettings }
    return { ...client, showheader: client?.showheader ?? true }
  },
}
