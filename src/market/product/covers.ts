import { transformUrl, type Fx } from '@/corekit'
import { filePictureService, isNoPicture } from '@/services/file'
import type { ServiceProduct } from '@/services/serviceProduct'

export interface ProductCovers {
  /** Addresses by the id of the product; empty while one is being looked up, and for a product without any. */
  covers?: Readonly<Record<number, string | undefined>>
}

/** The cover, else any picture of a product. */
async function readCover(ID: number): Promise<string> {
  const product = { BindTableName: 'KXServiceProduct', BindTableID: ID, customType: 0 }
  const cover = await filePictureService.getPictureUrl({ ...product, FileUsage: 1 })
  return transformUrl(isNoPicture(cover) ? await filePictureService.getPictureUrl(product) : cover)
}

/** Lists of products show at once. Their covers follow, and none of them waits for another. */
export const coverEffects = {
  getCovers({ products }: { products: readonly ServiceProduct[] }, fx: Fx<ProductCovers>) {
    const keep = (covers: ProductCovers['covers']) => fx.input({ covers: { ...fx.state.covers, ...covers } })
    const { covers = {} } = fx.state
    // A new product is listed while its picture may still be on its way: whoever has none is asked for it again.
    const unknown = products.filter(({ ID }) => {
      const cover = covers[ID]
      return cover === undefined || isNoPicture(cover)
    })
    keep(Object.fromEntries(unknown.map(({ ID }) => [ID, covers[ID] ?? ''])))
    for (const { ID } of unknown) {
      readCover(ID).then(
        cover => keep({ [ID]: cover }),
        // The next time that the product is listed, its cover is asked for again.
        () => keep({ [ID]: undefined }),
      )
    }
  },
}
