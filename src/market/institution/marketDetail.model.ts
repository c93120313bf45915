/*
 * Loads the parts of an institution's page: its record, its qualification pictures and its valid
 * products. Everything starts from one id in initPage, and each loading effect writes a field of
 * its own, so the answers may come in any order.
 */
import { readIfThere } from '@/components/readIfThere'
import { app, type Id } from '@/corekit'
import { filePictureService, type AttachRecord } from '@/services/file'
import { institutionService, type Institution } from '@/services/institution'
import { serviceProductService, type ServiceProduct } from '@/services/serviceProduct'
import { countConsultation } from '../consult'

interface MarketDetailState {
  /** Null when there is no such institution any more. */
  detail?: Institution | null
  /** What it is qualified for. */
  pictureData?: AttachRecord[]
  prodcts?: ServiceProduct[]
}

/** The group of an institution's pictures in which its qualifications lie. */
const QUALIFICATIONS = 3
/** All in one page. */
const MOST_PRODUCTS = 600

const model = app.model({
  namespace: 'marketDetail',
  state: {} as MarketDetailState,
  effects: {
    initPage({ data: { id } }: { data: { id: Id } }, fx) {
      const binding = { BindTableName: 'KXInstitution', BindTableID: id }
      // None of the three is awaited, so a slow or failed one doesn't hold back the start of the
      // others.
      fx.put({ type: 'getMarketDetail', data: id })
      fx.put({ type: 'getPictures', data: { ...binding, customType: QUALIFICATIONS } })
      fx.put({ type: 'getProducts', institutionID: id })
    },
    async getMarketDetail({ data: id }: { data: Id }, fx) {
      fx.input({ detail: await readIfThere(institutionService.get(id)) })
    },
    async getPictures({ data }: { data: { BindTableName: string; BindTableID: Id; customType: number } }, fx) {
      // An answer without pictures becomes an empty list, so undefined keeps meaning that nothing
      // has come yet.
      fx.input({ pictureData: (await filePictureService.getAll(data)) || [] })
    },
    async getProducts({ institutionID }: { institutionID: Id }, fx) {
      // A single request without a page index: products beyond the 600th would not be shown.
      const query = { institutionID, pageSize: MOST_PRODUCTS, IsValid: true }
      fx.input({ prodcts: (await serviceProductService.getProducts(query))?.Items || [] })
    },

    async setInquiries({ institutionID }: { institutionID: Id }) {
      await countConsultation('KXInstitution', institutionID)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    marketDetail: typeof model
  }
}
