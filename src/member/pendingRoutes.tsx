import { pending } from 'home/pendingRoutes'

// Pages of the personal centre whose features aren't built yet. Whoever builds one takes it away here.

export const visitorAuditRoutes = pending('visitor/:companyID', '访客审核')
export const myJobRoutes = pending('myJob', '我的求职')
export const viewRoomRoutes = pending('viewRoom', '预约看房')
