import { app, sizeOfPages, type Id, type ListState } from '@/corekit'
import { serviceProductService, type ServiceProduct } from '@/services/serviceProduct'
import { isOwnInstitution } from '@/session/myCertify.model'
import { coverEffects, type ProductCovers } from '../product/covers'

interface ProductListState extends ListState, ProductCovers {
  Items?: ServiceProduct[]
  /** Which of the two lists is shown: that on the shelf, or the other one. */
  isValid: boolean
  /** Whether the person acts for the institution; unknown until that has been read. */
  isOwn?: boolean
  validTotal?: number
  unvalidTotal?: number
}

interface Page {
  InstitutionID: Id
  pageIndex: number
  pages?: number
}

const totalOf = (IsValid: boolean, total = 0) => (IsValid ? { validTotal: total } : { unvalidTotal: total })

/** What the person's institution offers, on the shelf and off it. */
const model = app.model({
  namespace: 'productList',
  state: { isValid: true } as ProductListState,
  effects: {
    ...coverEffects,

    async getProductList({ InstitutionID, pageIndex, pages }: Page, fx) {
      const { isValid: IsValid } = fx.state
      const query = { IsValid, InstitutionID, pageIndex, PageSize: sizeOfPages(pages) }
      const load = async () => {
        const isOwn = await isOwnInstitution(fx, InstitutionID)
        fx.input({ isOwn })
        if (!isOwn) return { Items: [] }
        const answer = await serviceProductService.getPaged(query)
        // It counts for its tab, even if the person has gone on to the other one meanwhile.
        fx.input(totalOf(IsValid, answer?.TotalItems))
        return answer
      }
      const answer = await fx.page(load, { pages })
      fx.put({ type: 'getCovers', products: answer?.Items || [] })
    },

    /** Of the list that isn't shown only the length is wanted. */
    async countOthers({ InstitutionID }: { InstitutionID: Id }, fx) {
      if (!(await isOwnInstitution(fx, InstitutionID))) return
      const IsValid = !fx.state.isValid
      const answer = await serviceProductService.getPaged({ IsValid, InstitutionID, pageIndex: 1 })
      fx.input(totalOf(IsValid, answer?.TotalItems))
    },

    async serviceProductValid({ product, callback }: { product: ServiceProduct; callback: () => void }) {
      await serviceProductService.serviceProductValid({ IsValid: !product.IsValid, ProductIDs: [product.ID] })
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    productList: typeof model
  }
}
