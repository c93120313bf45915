/*
 * Reads the circles of the current park page by page, sticky ones first, then by their sequence,
 * then the newest. A search text narrows the same query.
 */
import { app, type PagedResult } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { currentPark } from '@/session/park'
import { membershipEffects } from '../membership'

const PAGE_SIZE = 10

/** All circles of the park, or those that a search found. */
const model = app.model({
  namespace: 'circleList',
  state: {} as PagedResult<Circle>,
  effects: {
    ...membershipEffects,
    async getCircleData({ PageIndex, pages = 1, key }: { PageIndex: number; pages?: number; key?: string }, fx) {
      const query = {
        orderBy: 'Circle.IsSticky Desc, Circle.Sequence, Circle.InputTime desc',
        ParkID: currentPark().ParkID,
        PageIndex,
        PageSize: PAGE_SIZE * pages,
        IsValid: true,
        key,
      }
      // The same number of pages has to be given here as was used for the size: pages = 3 asks for
      // 30 circles at once.
      await fx.page(() => circleService.getPaged(query), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    circleList: typeof model
  }
}
