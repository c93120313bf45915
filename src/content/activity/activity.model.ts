import { currentPark } from 'components/park'
import { app, type PagedResult, type PageRequest } from 'corekit'
import { activityService, type Activity } from 'services/activity'

/** Every status but that of an unpublished activity. */
const listedActivityStatuses = [0, 1, 2, 5]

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

const model = app.model({
  namespace: 'activity',
  state: {} as {
    /** Those of the home widget. */
    content?: PagedResult<Activity>
  },
  effects: {
    async initPageHome({ data }: { data: PageRequest }, fx) {
      await fx.page(() => activityService.getPaged({ pageSize: HOME_SIZE, ...data }), { key: 'content' })
    },
  },
})

declare module 'corekit' {
  interface Models {
    activity: typeof model
  }
}
