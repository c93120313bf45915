import '@/session/user.model'
import { app, type ListState, type PageRequest } from '@/corekit'
import { institutionService, type Organization } from '@/services/institution'
import { currentPark } from '@/session/park'

const SIZE = 15

/** The institutions that the person has entered, by the state of their review. */
const model = app.model({
  namespace: 'myMarketIn',
  state: {} as ListState & { Items?: Organization[] },
  effects: {
    /** Without the account the server would answer with everybody's. */
    async getMyMarketInList({ data, pages = 1 }: { data: PageRequest; pages?: number }, fx) {
      const load = async () => {
        await fx.put({ type: 'user/getCurrentUser' })
        const inputerID = fx.select('user')?.ID
        if (!inputerID) return { Items: [] }
        const query = { inputerID, PageSize: SIZE * pages, ParkID: currentPark().ParkID, orderBy: 'InputTime desc' }
        return institutionService.getPaged({ ...query, ...data })
      }
      await fx.page(load, { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myMarketIn: typeof model
  }
}
