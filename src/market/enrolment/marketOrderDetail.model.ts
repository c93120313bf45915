/*
 * Keeps an enrolment order, the institution bound to it and two picture lists in one state.
 * getMyApplyDetail stores the order and passes its binding on to getInstitution, which starts the
 * picture loads and reads the institution. Results are written as they arrive, so the later fields
 * can be undefined while the order is already there.
 */
import { app, type Id } from 'corekit'
import { filePictureService, type AttachRecord, type PictureQuery } from 'services/file'
import { institutionService, type Institution } from 'services/institution'
import { workOrderService, type WorkOrderDetail } from 'services/workOrder'

interface MarketOrderDetailState {
  applyDetailData?: WorkOrderDetail
  /** The institution that has come of the application. */
  detail?: Institution
  QualificationPics?: AttachRecord[]
  LicensePics?: AttachRecord[]
}

const QUALIFICATION = 3
const LICENCE = 2

/** Their places say that there is nothing. */
const silently = () => undefined

/** A company's enrolment as a service institution. */
const model = app.model({
  namespace: 'marketOrderDetail',
  state: {} as MarketOrderDetailState,
  effects: {
    async getMyApplyDetail({ data }: { data: Id }, fx) {
      const applyDetailData = await workOrderService.get(data)
      fx.input({ applyDetailData })
      const { BindTableID, CustomerID } = applyDetailData.Order
      // Without a bound institution the effect ends here, leaving detail and both lists untouched.
      if (!BindTableID) return
      const licence = { BindTableName: 'KXCustomer', BindTableID: CustomerID ?? '' }
      await fx.put({ type: 'getInstitution', data: BindTableID, licence })
    },

    /** The licence is that of the company, or of an institution without an application. */
    async getInstitution({ data, licence }: { data: Id; licence?: PictureQuery }, fx) {
      const own = { BindTableName: 'KXInstitution', BindTableID: data }
      const pictures = [
        { map: 'QualificationPics', data: { ...own, customType: QUALIFICATION } },
        { map: 'LicensePics', data: { ...(licence ?? own), customType: LICENCE } },
      ]
      // Not awaited, so the pictures and the institution load side by side and slow pictures don't
      // hold up the detail.
      for (const picture of pictures) fx.put({ type: 'getPicturesWithName', ...picture, fail: silently })
      fx.input({ detail: await institutionService.get(data) })
    },

    async getPicturesWithName({ data, map }: { data: PictureQuery; map: 'QualificationPics' | 'LicensePics' }, fx) {
      // The key comes from map, which lets both lists share this effect. An empty answer becomes
      // [], so undefined keeps meaning that nothing has been read yet.
      fx.input({ [map]: (await filePictureService.getAll({ ...data })) || [] })
    },
  },
})

declare module 'corekit' {
  interface Models {
    marketOrderDetail: typeof model
  }
}
