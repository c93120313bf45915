/*
 * Loads a member's circles as one page of up to 9999, which replaces paging, and adds the shared
 * effects for joining and leaving.
 */
import { app, type PagedResult } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { currentPark } from '@/session/park'
import { membershipEffects } from '../membership'

/** All circles of the current park that a member has joined. */
const model = app.model({
  namespace: 'myTopic',
  state: {} as PagedResult<Circle>,
  effects: {
    ...membershipEffects,
    // The park is read at each call, so a reload after a change of park asks for the new one.
    async getCircleData({ userID }: { userID: string }, fx) {
      const { ParkID } = currentPark()
      const query = { ParkID, PageIndex: 1, PageSize: 9999, IsValid: true, JoinPersonID: userID }
      await fx.page(() => circleService.getPaged(query))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myTopic: typeof model
  }
}
