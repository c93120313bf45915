import type { SearchState } from '@/components/search/SearchPage'
import { searchHistoryEffects } from '@/components/searchHistory'
import { app } from '@/corekit'
import { institutionService, type Organization } from '@/services/institution'
import { institutionQuery, type Wanted } from '../institution/institutionQuery'

const model = app.model({
  namespace: 'marketSearch',
  state: {} as SearchState & { Items?: Organization[] },
  effects: {
    ...searchHistoryEffects('MarketHistory'),
    async getInstitutionList({ wanted }: { wanted: Wanted }, fx) {
      await fx.page(() => institutionService.getPaged(institutionQuery(wanted)), { pages: wanted.pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    marketSearch: typeof model
  }
}
