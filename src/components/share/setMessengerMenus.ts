import { wholeAddress } from '@/corekit'
import { wechatMPJsApiService } from '@/services/wechatMP'
import { shownContent, type ShareContent } from './shareContent'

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

/** The page counts as loaded once the script of the SDK has come or failed. */
const sdkTried =
  document.readyState === 'complete' || new Promise(resolve => window.addEventListener('load', resolve, { once: true }))

/** The picture of shares that have none. */
const PICTURE = import.meta.env.VITE_SHARE_PICTURE ?? ''

const fill = (wx: MessengerSdk, content: MenuContent) => {
  for (const menu of MENUS) wx[menu](content)
}

/** Once the page has gone or lies beneath another one: its texts would be shared with the address of that. */
export function clearMessengerMenus(): void {
  const { wx } = window
  wx?.ready(() => fill(wx, { title: document.title, desc: '', imgUrl: wholeAddress(PICTURE) }))
}

/**
 * Fills the messenger's own share menus for a page that it shows. Elsewhere, when a step fails, and once another page is
 * in front, nothing happens.
 */
export async function setMessengerMenus(shared: ShareContent, isWanted: () => boolean) {
  await sdkTried
  const { wx } = window
  if (!wx || !isWanted()) return
  try {
    const [url = ''] = window.location.href.split('#')
    const signature = await wechatMPJsApiService.getConfig({ url })
    if (!isWanted()) return
    const { title, desc, picture } = shownContent(shared)
    const content = { title, desc, imgUrl: wholeAddress(picture || PICTURE) }
    wx.config({ ...signature, jsApiList: API_LIST })
    wx.ready(() => {
      if (isWanted()) fill(wx, content)
    })
  } catch {
    // The page is the same without these menus.
  }
}
