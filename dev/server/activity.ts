import { paged } from './core/paged'
import { get } from './core/route'
import { coverOf } from './file'

export const activityRoutes = [
  get('Activity/Index/GetPaged', ({ store, query }) => {
    const states = query.list('activityStatus').map(Number)
    const rows = store.activities
      .filter(({ ParkID }) => ParkID === query.number('parkID'))
      .filter(({ Title }) => Title.includes(query.text('key')))
      .filter(({ ActivityStatus }) => !states.length || states.includes(ActivityStatus))
    return paged(
      query,
      rows.map(row => ({ ...row, FileUsageUrl: coverOf(store, 'STDActivity', row.ID) })),
    )
  }),
]
