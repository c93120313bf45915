/*
 * Loads a person's registered activities page by page and withdraws from one of them. Withdrawing
 * leaves the loaded list as it is; the callback is the caller's chance to load it again.
 */
import { app, type PagedResult } from '@/corekit'
import { activityService, type Activity } from '@/services/activity'
import { currentPark } from '@/session/park'

const PAGE_SIZE = 10

/** What the signed-in person has registered for in the current park, the latest registration first. */
const model = app.model({
  namespace: 'myActivity',
  state: {} as PagedResult<Activity>,
  effects: {
    async getMyActivity({ PageIndex, pages = 1 }: { PageIndex: number; pages?: number }, fx) {
      // With pages = 3 a single request asks for 30 entries.
      const query = { PageIndex, PageSize: PAGE_SIZE * pages, orderBy: 'Apply.InputTime desc' }
      await fx.page(() => activityService.Registed({ ...query, ParkID: currentPark().ParkID }), { pages })
    },
    async unRigistActivity({ activityID, callback }: { activityID: number; callback: () => void }) {
      await activityService.UnRegist({ activityID })
      // Not reached when UnRegist fails, since the rejected await ends the effect.
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myActivity: typeof model
  }
}
