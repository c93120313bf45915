/*
 * Keeps the rows, choices, tags and covers of the product list in one state. getProductList turns
 * the choices into a query and hands the products that come back to getCovers, which writes the
 * pictures into the same state later, so the rows don't wait for them.
 */
import { app, sizeOfPages, type ListState } from '@/corekit'
import { serviceProductService, type ServiceProduct } from '@/services/serviceProduct'
import { tagService, type TagsByClass } from '@/services/tag'
import { currentPark } from '@/session/park'
import { CITIES, TYPES } from '../serviceTypes'
import { coverEffects, type ProductCovers } from './covers'
import { productQuery, type ProductChoice } from './filters'

interface ProductState extends ListState, ProductCovers, ProductChoice {
  Items?: ServiceProduct[]
  tags?: TagsByClass
}

/** The products on the shelf of the park, as the person has narrowed and sorted them. */
const model = app.model({
  namespace: 'product',
  state: {} as ProductState,
  effects: {
    ...coverEffects,

    // One request brings both classes, their names joined by a comma; the menus then look each up
    // by its class.
    async getTags(_: object, fx) {
      fx.input({ tags: await tagService.getTagMutiple({ tagClass: `${TYPES},${CITIES}` }) })
    },

    async getProductList({ PageIndex, pages, key }: { PageIndex: number; pages?: number; key?: string }, fx) {
      const query = { ...productQuery(fx.state, key, currentPark().ParkID), PageIndex, PageSize: sizeOfPages(pages) }
      const answer = await fx.page(() => serviceProductService.getProducts(query), { pages })
      // Without an answer the list is empty, and no cover is asked for.
      fx.put({ type: 'getCovers', products: answer?.Items || [] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    product: typeof model
  }
}
