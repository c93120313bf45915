/*
 * Loads the joined circles of the current park, filtered by the search text in the state, for the
 * list that a circle is chosen from.
 */
import { app, type PagedResult } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { currentPark } from '@/session/park'

/** The circles that the person has joined, to choose one for a post. */
const model = app.model({
  namespace: 'selectCircle',
  state: { key: '' } as PagedResult<Circle> & { key: string },
  effects: {
    async getCircleData({ PageIndex, pages = 1 }: { PageIndex: number; pages?: number }, fx) {
      const { key } = fx.state
      // Several pages are fetched as one larger one: `pages` of 3 asks for 45 circles, and
      // `fx.page` is told the same number.
      const page = { PageIndex, PageSize: 15 * pages }
      const query = { ParkID: currentPark().ParkID, ...page, IsValid: true, IsCircleMember: true, key }
      await fx.page(() => circleService.getPaged(query), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    selectCircle: typeof model
  }
}
