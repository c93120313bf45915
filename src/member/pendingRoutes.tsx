import { pending } from 'home/pendingRoutes'

// Pages of the personal centre whose features aren't built yet. Whoever builds one takes it away here.

export const visitorAuditRoutes = pending('visitor/:companyID', '访客审核')
export const myJobRoutes = pending('myJob', '我的求职')
export const myInvoiceRoutes = pending('invoice', '我的发票')
export const myCouponRoutes = pending('mine', '我的优惠券')
export const viewRoomRoutes = pending('viewRoom', '预约看房')
export const spaceRoutes = pending('space', '空间展示')
export const positionDetailRoutes = pending(
  'resource/position/:resourceType/detail/:detailid/:roomid/:dayPriceType',
  '工位详情',
)
