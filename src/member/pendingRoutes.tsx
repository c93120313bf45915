import { pending } from 'home/pendingRoutes'

// Pages of the personal centre whose features aren't built yet. Whoever builds one takes it away here.

export const myJobRoutes = pending('myJob', '我的求职')
