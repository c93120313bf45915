import type { Id } from '@/corekit'
import { filePictureService } from '@/services/file'

export type MarketTable = 'KXInstitution' | 'KXServiceProduct'

/** The address of a record's picture, without a request. The server draws something for records without any. */
export const pictureOf = (BindTableName: MarketTable, BindTableID: Id): string =>
  filePictureService.getPictureSrc({ BindTableName, BindTableID })
