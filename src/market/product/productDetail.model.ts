/*
 * Loads what is shown about one product. initPage starts the product and its pictures without
 * waiting for either, while the institution can only follow the product, which holds its id. In
 * `detail` and `marketDetail`, undefined means not read yet and null means that there is none.
 */
import { readIfThere } from '@/components/readIfThere'
import { app, type Id } from '@/corekit'
import { filePictureService } from '@/services/file'
import { institutionService, type Institution } from '@/services/institution'
import { serviceProductService, type ServiceProduct } from '@/services/serviceProduct'
import { countConsultation } from '../consult'

interface ProductDetailState {
  /** Null when there is no such product any more. */
  detail?: ServiceProduct | null
  /** Stored paths. */
  pictures?: string[]
  /** The institution that offers it; null when there is none. */
  marketDetail?: Institution | null
}

/** Without its pictures a product can still be read about and applied for. */
const silently = () => undefined

const model = app.model({
  namespace: 'productDetail',
  state: {} as ProductDetailState,
  effects: {
    initPage({ data: { id } }: { data: { id: Id } }, fx) {
      fx.put({ type: 'getProductDetail', ID: id })
      fx.put({ type: 'getPictures', ID: id, fail: silently })
    },
    async getProductDetail({ ID }: { ID: Id }, fx) {
      const detail = await readIfThere(serviceProductService.getProductsID(ID))
      fx.input({ detail })
      // A product that is gone, or that names no institution, settles marketDetail as null;
      // otherwise it would stay undefined and look as if it were still loading.
      if (detail?.InstitutionID) fx.put({ type: 'getMarketDetail', data: detail.InstitutionID })
      else fx.input({ marketDetail: null })
    },
    async getPictures({ ID }: { ID: Id }, fx) {
      const product = { BindTableName: 'KXServiceProduct', BindTableID: ID }
      // An empty list says that there are no pictures, undefined that they haven't come.
      fx.input({ pictures: (await filePictureService.getPictureUrls(product)) || [] })
    },
    async getMarketDetail({ data: id }: { data: Id }, fx) {
      fx.input({ marketDetail: await readIfThere(institutionService.get(id)) })
    },

    // What callers pass as `institutionID` is used as the id of the product, the consultation
    // being counted for KXServiceProduct.
    async setInquiries({ institutionID: productID }: { institutionID: Id }) {
      await countConsultation('KXServiceProduct', productID)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    productDetail: typeof model
  }
}
