import { app, customEvent, type PagedResult, type PageRequest } from '@/corekit'
import { activityService, type Activity } from '@/services/activity'
import { currentPark } from '@/session/park'
import { orderOf, turn, type Sorting } from './sorting'

/** Every status but that of an unpublished activity. */
export const listedActivityStatuses = [0, 1, 2, 5]

/** Activities that the home widget shows. */
const HOME_SIZE = 3

/** The most viewed activities of the current park, after those that the park has put first. */
export const hotActivityQuery = (key: string | undefined) => ({
  PageIndex: 1,
  orderBy: 'ActivitySort desc,Views desc',
  activityStatus: listedActivityStatuses,
  key,
  parkID: currentPark().ParkID,
})

interface State extends PagedResult<Activity> {
  refreshing?: boolean
  hasMore?: boolean
  /** How the list is sorted. */
  sorting?: Sorting
  /** Those of the home widget. */
  content?: PagedResult<Activity>
}

interface ListRequest {
  data: PageRequest
  /** Stands in front of the chosen order. */
  weight: string
  /** How many pages the request asks for in one. */
  pages?: number
}

const model = app.model({
  namespace: 'activity',
  state: {} as State,
  effects: {
    async initPageHome({ data }: { data: PageRequest }, fx) {
      await fx.page(() => activityService.getPaged({ pageSize: HOME_SIZE, ...data }), { key: 'content' })
    },
    async getActivityContents({ data, weight, pages }: ListRequest, fx) {
      const orderBy = weight + orderOf(fx.state.sorting)
      await fx.page(() => activityService.getPaged({ ...data, orderBy }), { pages })
    },
    /** Sorts by a tab of the bar. The rows go, since they stand in another order; the page loads them anew. */
    sort({ tab }: { tab: number }, fx) {
      fx.input({ sorting: turn(fx.state.sorting, tab), Items: undefined, CurrentPage: undefined, hasMore: false })
    },
  },
  subscriptions: [dispatch => customEvent.on('park', () => dispatch({ type: 'activity/init' }))],
})

declare module '@/corekit' {
  interface Models {
    activity: typeof model
  }
}
