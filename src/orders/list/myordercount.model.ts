import { app } from '@/corekit'
import { resourceOrderService } from '@/services/resource'
import { currentPark } from '@/session/park'
import { notResourceType } from '../ownOrders'

/** How many orders the person has in each state, by the names that pages give them. */
const myordercount = app.model({
  namespace: 'myordercount',
  state: {} as { orderData?: Record<string, number | undefined> },
  effects: {
    async getOrderCountAction(_, fx) {
      const query = { notResourceType, ParkID: currentPark().ParkID ?? null }
      const { 已成功, 待评论, ...counts } = (await resourceOrderService.getOrderCount(query)) ?? {}
      fx.input({ orderData: { ...counts, 已完成: 已成功, 待评价: 待评论 } })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myordercount: typeof myordercount
  }
}
