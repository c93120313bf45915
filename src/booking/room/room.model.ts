/*
 * Holds the state of the room list: the shared list effects plus loading the choices for its
 * filters. The three loads start side by side, and a failing one is kept silent.
 */
import { app, type Id } from '@/corekit'
import { tagService } from '@/services/tag'
import { resourceListEffects, silently, type ResourceListState } from '../list/resourceList'

const room = app.model({
  namespace: 'room',
  state: {} as ResourceListState,
  effects: {
    ...resourceListEffects,
    initPage({ parkID }: { parkID: Id | null }, fx) {
      fx.put({ type: 'getProjectsAction', param: { parkID }, fail: silently })
      fx.put({ type: 'getTagByTagClassAction', data: 'ROOM/huiyskrnrs', map: 'capacityTags', fail: silently })
      fx.put({ type: 'getTagByTagClassAction', data: 'ROOM/tigsb', map: 'equipmentTags', fail: silently })
    },
    // The map names the state field to fill, so one effect serves both tag lists.
    async getTagByTagClassAction({ data, map }: { data: string; map: 'capacityTags' | 'equipmentTags' }, fx) {
      fx.input({ [map]: await tagService.getTagByTagClass(data) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    room: typeof room
  }
}
