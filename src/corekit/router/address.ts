import { history } from './history'

/** Share links carry this in their address. */
const SHARE_MARK = 'Orvane_Share'

const currentRoute = () => history.location.pathname + history.location.search

/** The page's address, and what links to it. */
export const pageAddress = {
  /** The current route with its query. */
  get route(): string {
    return currentRoute()
  },
  get path(): string {
    return history.location.pathname
  },
  /** Where a share of the route leads: to the web edition, if there is one, else to this very address. */
  linkTo(route = currentRoute()): string {
    const [start] = (import.meta.env.VITE_SHARE_ADDRESS || window.location.href).split('#')
    return `${start}#${route}`
  },
  /** Whether the page was opened by a share link; it then offers no sharing of its own. */
  get isShared(): boolean {
    return window.location.href.includes(SHARE_MARK)
  },
}
