import { app } from '@/corekit'
import { workOrderService } from '@/services/workOrder'
import { currentPark } from '@/session/park'

/** How many applications the person has in each state, by the names that pages give them. */
const model = app.model({
  namespace: 'myApply',
  state: {} as { applyCount?: Record<string, number | undefined> },
  effects: {
    async initPage(_: object, fx) {
      await fx.put({ type: 'getStatisticsByUser' })
    },

    async getStatisticsByUser(_: object, fx) {
      const answer = await workOrderService.getStatisticsByUser({ ParkID: currentPark().ParkID ?? null })
      const { 待确认, 待评论, 处理中, 已完成, 已退回 } = answer ?? {}
      fx.input({ applyCount: { 待受理: 待确认, 处理中, 已完成, 待评价: 待评论, 已退回 } })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myApply: typeof model
  }
}
