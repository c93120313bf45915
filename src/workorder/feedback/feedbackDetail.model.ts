import { app } from '@/corekit'
import { workOrderService, type WorkOrderDetail, type WorkOrderLog } from '@/services/workOrder'
import '@/session/user.model'

interface FeedbackDetail extends Partial<WorkOrderDetail> {
  /** Of the person who reads it, who is the one who sent it. */
  realName?: string
  feedbackApplyBack?: WorkOrderLog[]
}

const model = app.model({
  namespace: 'feedbackDetail',
  state: {} as FeedbackDetail,
  effects: {
    async getFeedbackDetail({ data }: { data: number }, fx) {
      const [detail] = await Promise.all([workOrderService.get(data), fx.put({ type: 'user/getCurrentUser' })])
      fx.input({ realName: fx.select('user')?.RealName, ...detail })
    },

    async getFeedbackApplyBack({ data }: { data: number }, fx) {
      fx.input({ feedbackApplyBack: await workOrderService.getLog(data) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    feedbackDetail: typeof model
  }
}
