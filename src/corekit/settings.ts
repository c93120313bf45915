/** What the host puts on the window as `server` and `client`. Any of it may be missing. */
export interface ServerSettings {
  url?: string
  auth?: { oauth2Url?: string; autoRefreshToken?: boolean; autoLogin?: boolean }
  apiKey?: { apiKey?: string; secret?: string }
  redirectUrl?: { qqredirect_uri?: string; weiboredirect_uri?: string }
  userMobile?: { adminPhone?: string; aboutUsMobile?: string }
  shareApp?: { title?: string; content?: string; logo?: string; url?: string }
}

export interface ClientSettings {
  theme?: string
  showheader?: boolean
  thirdshareLogo?: string
  isKestrixApp?: boolean
}

/** The host's settings as they are at this moment: the host may set or change them after the start. */
export const hostSettings = {
  get server(): ServerSettings {
    return (window as { server?: ServerSettings }).server ?? {}
  },
  get client(): ClientSettings {
    return (window as { client?: ClientSettings }).client ?? {}
  },
}
