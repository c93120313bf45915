/*
 * Fetches the feedback list for its page: the query goes to the server as it was built there, and
 * fx.page learns how many pages the answer covers.
 */
import { app, type PagedResult, type PageRequest } from '@/corekit'
import { workOrderService, type WorkOrderItem } from '@/services/workOrder'

const model = app.model({
  namespace: 'feedbacklist',
  state: {} as PagedResult<WorkOrderItem>,
  effects: {
    async getFeedbackList({ params, pages }: { params: PageRequest; pages: number }, fx) {
      await fx.page(() => workOrderService.getPaged(params), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    feedbacklist: typeof model
  }
}
