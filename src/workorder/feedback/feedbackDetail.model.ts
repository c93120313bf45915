/*
 * Holds what the detail page shows of one piece of feedback. Three independent effects each fill
 * their own part of the state, so they may finish in any order.
 */
import { app } from '@/corekit'
import { filePictureService, type AttachRecord, type TableBinding } from '@/services/file'
import { workOrderService, type WorkOrderDetail, type WorkOrderLog } from '@/services/workOrder'
import '@/session/user.model'

interface FeedbackDetail extends Partial<WorkOrderDetail> {
  /** Of the person who reads it, who is the one who sent it. */
  realName?: string
  feedbackApplyBack?: WorkOrderLog[]
  pictureData?: AttachRecord[]
}

const model = app.model({
  namespace: 'feedbackDetail',
  state: {} as FeedbackDetail,
  effects: {
    async getFeedbackDetail({ data }: { data: number }, fx) {
      // Both are awaited together because the name is selected from the user model right after; if
      // either fails, neither the order nor the name is stored.
      const [detail] = await Promise.all([workOrderService.get(data), fx.put({ type: 'user/getCurrentUser' })])
      fx.input({ realName: fx.select('user')?.RealName, ...detail })
    },

    async getFeedbackApplyBack({ data }: { data: number }, fx) {
      fx.input({ feedbackApplyBack: await workOrderService.getLog(data) })
    },

    async getPictures({ data }: { data: TableBinding }, fx) {
      fx.input({ pictureData: await filePictureService.getAll(data) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    feedbackDetail: typeof model
  }
}
