import { paged } from './core/paged'
import { get } from './core/route'

export const parkRoutes = [get('Park/Index/GetPaged', ({ store, query }) => paged(query, store.parks))]
