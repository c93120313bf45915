import { app } from 'corekit'
import { filePictureService, type AttachRecord, type TableBinding } from 'services/file'
import { workOrderService, type WorkOrderDetail, type WorkOrderLog } from 'services/workOrder'
import 'account/user.model'

interface FeedbackDetail extends Partial<WorkOrderDetail> {
  /** Of the person who reads it, who is the one who sent it. */
  realName?: string
  feedbackApplyBack?: WorkOrderLog[]
  pictureData?: AttachRecord[]
}

const model = app.model({
  namespace: 'feedbackDetail',
  perPage: true,
  state: {} as FeedbackDetail,
  effects: {
    async getFeedbackDetail({ data }: { data: number }, fx) {
      const [detail] = await Promise.all([workOrderService.get(data), fx.put({ type: 'user/getCurrentUser' })])
      fx.put({ type: 'input', data: { realName: fx.select('user')?.RealName, ...detail } })
    },

    async getFeedbackApplyBack({ data }: { data: number }, fx) {
      fx.put({ type: 'input', data: { feedbackApplyBack: await workOrderService.getLog(data) } })
    },

    async getPictures({ data }: { data: TableBinding }, fx) {
      fx.put({ type: 'input', data: { pictureData: await filePictureService.getAll(data) } })
    },
  },
})

declare module 'corekit' {
  interface Models {
    feedbackDetail: typeof model
  }
}
