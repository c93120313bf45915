/*
 * Reads the few circles with the most posts in the current park, and carries the effects for
 * joining and leaving that its page dispatches.
 */
import { app } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { currentPark } from '@/session/park'
import { membershipEffects } from '../membership'

const MOST = 3

const model = app.model({
  namespace: 'circle',
  state: {} as { hostCircle?: Circle[] },
  effects: {
    ...membershipEffects,
    /** The circles with the most posts. */
    async getHostCircle(_, fx) {
      const { ParkID } = currentPark()
      const query = { ParkID, IsValid: true, OrderBy: 'TopicsNumber Desc', PageSize: MOST }
      const { Items } = await circleService.getPaged(query)
      // An empty answer becomes an empty list, because the page takes an undefined hostCircle as
      // still loading.
      fx.input({ hostCircle: Items || [] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    circle: typeof model
  }
}
