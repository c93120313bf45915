/*
 * Registers the list model for positions: the shared effects do the loading, and initPage requests
 * the park's projects, with `silently` handling a failure.
 */
import { app, type Id } from '@/corekit'
import { resourceListEffects, silently, type ResourceListState } from '../list/resourceList'

const position = app.model({
  namespace: 'position',
  state: {} as ResourceListState,
  effects: {
    ...resourceListEffects,
    initPage({ parkID }: { parkID: Id | null }, fx) {
      fx.put({ type: 'getProjectsAction', param: { parkID }, fail: silently })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    position: typeof position
  }
}
