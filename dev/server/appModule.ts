import { fail, get } from './core/route'

/** Only the park's services; the tasks of the points centre have roots of their own. */
const ROOT = 'OrvanePlus_Service'

export const appModuleRoutes = [
  get('MobileApp/AppModule/GetChildModules/:id', ({ id, store }) =>
    id === ROOT ? store.modules : fail(404, '没有该模块'),
  ),

  /** What the person has pinned, else what the park pins for everybody. */
  get('MobileApp/AppModule/GetHomeModules/:id', ({ query, store, account }) => {
    const own = account && store.profiles.get(account.ID)?.[query.text('HomeMenusCode')]
    const ids = own?.split(',').map(Number) ?? store.pinnedModules.get(query.number('ParkID') ?? 0)
    const entries = store.modules.flatMap(({ Children = [] }) => Children)
    return ids?.flatMap(id => entries.find(({ ID }) => ID === id) ?? [])
  }),
]
