import { app, type PagedResult, type PageRequest } from '@/corekit'
import { workOrderService, type WorkOrderItem } from '@/services/workOrder'

const model = app.model({
  namespace: 'feedbacklist',
  state: {} as PagedResult<WorkOrderItem>,
  effects: {
    async getFeedbackList({ params }: { params: PageRequest }, fx) {
      await fx.page(() => workOrderService.getPaged(params))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    feedbacklist: typeof model
  }
}
