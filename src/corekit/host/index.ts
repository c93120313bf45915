export { browser, getPhone, getPlatformCode } from './browser'
export { gesture, gusture, isGesture, modifyGesture } from './gesture'
export { reportsKeyboardHeight } from './hooks'
export { loginType, otherLogin, postBridgeSetAnonymousToken, socialType } from './login'
export type { LoginType, SocialLogin } from './login'
export { download, openContact, openUrlAPP, openUrlBrowser, previewFile } from './open'
export { aliPay, PayWay, wechatPay } from './payment'
export type { Payment, PayRecord } from './payment'
export { transformPic } from './picture'
export { getLocation, gotoMap, scan } from './place'
export type { Place, ScanAnswer } from './place'
export { jpushRegister, jpushRegisterTag, jpushRemove } from './push'
export {
  isShowModal,
  setNavigationTitle,
  setScrollViewZoomClose,
  setScrollViewZoomOpen,
  setStutasBlack,
  shake,
} from './screen'
export { getSharePicture, share, shareType } from './share'
export type { ShareType } from './share'
export {
  checkNewVersion,
  clearCache,
  getHotUpdateVersion,
  getHotUpdateVersionBefore,
  getVersion,
  getVersionBefore,
} from './version'
