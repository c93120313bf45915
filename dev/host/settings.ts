import type { ClientSettings, ServerSettings } from '../../src/corekit/settings'
import { CLIENT, OAUTH_PATH } from '../server/settings'
import { options } from './options'

const logo = `${location.origin}/assets/images/fxlogo.png`

const server: ServerSettings = {
  url: `${location.origin}/park/`,
  auth: { oauth2Url: OAUTH_PATH, autoRefreshToken: true, autoLogin: true },
  apiKey: { apiKey: CLIENT.id, secret: CLIENT.secret },
  redirectUrl: {
    qqredirect_uri: `${location.origin}/social/qq`,
    weiboredirect_uri: `${location.origin}/social/weibo`,
  },
  // No real number begins like this.
  userMobile: { adminPhone: '0755-00001000', aboutUsMobile: '0755-00001190' },
  shareApp: {
    title: '青屿汇',
    content: '订会议室、报修、看政策，园区里的事一个应用就办好。',
    logo,
    url: `${location.origin}/`,
  },
}

const client: ClientSettings = { theme: 'white', showheader: true, thirdshareLogo: logo }

/** Puts the two settings objects on the window, as the phone app does before it loads the page. */
export function provideSettings(): void {
  Object.assign(window, {
    server: { ...server, ...options.server },
    client: { ...client, ...options.client },
  })
}
