import { history } from './history'

/** Share links carry this in their address. */
const SHARE_MARK = 'Orvane_Share'

/** The page's address, for shares and for records of where something was done. */
export const pageAddress = {
  get full(): string {
    return window.location.href
  },
  /** The current route with its query. */
  get route(): string {
    return history.location.pathname + history.location.search
  },
  get path(): string {
    return history.location.pathname
  },
  /** Whether the page was opened by a share link; it then offers no sharing of its own. */
  get isShared(): boolean {
    return window.location.href.includes(SHARE_MARK)
  },
}
