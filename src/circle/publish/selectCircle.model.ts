import { app, type PagedResult } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { currentPark } from '@/session/park'

/** The circles that the person has joined, to choose one for a post. */
const model = app.model({
  namespace: 'selectCircle',
  state: { key: '' } as PagedResult<Circle> & { key: string },
  effects: {
    async getCircleData({ PageIndex }: { PageIndex: number }, fx) {
      const { key } = fx.state
      const query = { ParkID: currentPark().ParkID, PageIndex, PageSize: 15, IsValid: true, IsCircleMember: true, key }
      await fx.page(() => circleService.getPaged(query))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    selectCircle: typeof model
  }
}
