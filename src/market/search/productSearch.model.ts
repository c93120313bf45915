import type { SearchState } from '@/components/search/SearchPage'
import { searchHistoryEffects } from '@/components/searchHistory'
import { app } from '@/corekit'
import { serviceProductService, type ServiceProduct } from '@/services/serviceProduct'
import { institutionQuery, type Wanted } from '../institution/institutionQuery'

const model = app.model({
  namespace: 'productSearch',
  state: {} as SearchState & { Items?: ServiceProduct[] },
  effects: {
    ...searchHistoryEffects('ProductHistory'),
    async getProductList({ wanted }: { wanted: Wanted }, fx) {
      const query = { ...institutionQuery(wanted), IsValid: true }
      await fx.page(() => serviceProductService.getProducts(query), { pages: wanted.pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    productSearch: typeof model
  }
}
