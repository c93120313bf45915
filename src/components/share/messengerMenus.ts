import { wechatMPJsApiService } from '@/services/wechatMP'

interface MenuContent {
  title: string
  desc: string
  imgUrl: string
}

const MENUS = [
  'onMenuShareAppMessage',
  'onMenuShareTimeline',
  'onMenuShareQQ',
  'onMenuShareWeibo',
  'onMenuShareQZone',
] as const

type MessengerSdk = Record<(typeof MENUS)[number], (content: MenuContent) => void> & {
  config: (signature: object) => void
  ready: (run: () => void) => void
}

declare global {
  interface Window {
    /** Web SDK of the messenger; loaded late or not at all. */
    wx?: MessengerSdk
  }
}

const API_LIST = [
  'checkJsApi',
  'onMenuShareTimeline',
  'onMenuShareAppMessage',
  'onMenuShareQQ',
  'onMenuShareWeibo',
  'onMenuShareQZone',
  'openLocation',
]

/** The picture of shares that have none. */
const PICTURE = import.meta.env.VITE_SHARE_PICTURE ?? ''

/** Fills the messenger's own share menus for a page that it shows. Elsewhere, and when a step fails, nothing happens. */
export async function setMessengerMenus(title: string, desc: string | undefined, picture: string | undefined) {
  const { wx } = window
  if (!wx) return
  try {
    const [url = ''] = window.location.href.split('#')
    wx.config({ ...(await wechatMPJsApiService.getConfig({ url })), jsApiList: API_LIST })
    wx.ready(() => {
      for (const menu of MENUS) wx[menu]({ title, desc: desc ?? '', imgUrl: picture || PICTURE })
    })
  } catch {
    // The page is the same without these menus.
  }
}
