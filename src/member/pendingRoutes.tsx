import { pending } from 'home/pendingRoutes'

// Pages of the personal centre whose features aren't built yet. Whoever builds one takes it away here.

export const marketServiceApplyRoutes = pending('marketserviceapply/:order/:status', '服务受理')
export const marketOrderDetailRoutes = pending('marketOrderDetail/:id', '服务入驻')
export const serviceProductListRoutes = pending('serviceProductList/:institutionID', '产品发布')
export const visitorAuditRoutes = pending('visitor/:companyID', '访客审核')
export const myJobRoutes = pending('myJob', '我的求职')
export const institutionDetailRoutes = pending('detail/:id/:tId', '机构详情')
export const productDetailRoutes = pending('productdetail/:id', '产品详情')
export const viewRoomRoutes = pending('viewRoom', '预约看房')
