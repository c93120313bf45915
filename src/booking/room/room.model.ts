import { app, type Id, type ListState } from 'corekit'
import {
  resourceResourceService,
  resourceRoomIndexService,
  type Resource,
  type ResourceQuery,
  type SpaceBuilding,
  type SpaceProject,
} from 'services/resource'
import { tagService, type Tag } from 'services/tag'
import type { RoomFilter } from '../rules/roomQuery'

interface RoomState extends RoomFilter, ListState {
  Items?: Resource[]
  /** The window asked for. */
  roomstartDate?: string
  roomendDate?: string
  /** The filter drawer. */
  isOpen?: boolean
  projectsData?: SpaceProject[]
  /** Those of the chosen project; empty when any project is fine. */
  buildingsData?: SpaceBuilding[]
  capacityTags?: Tag[]
  equipmentTags?: Tag[]
}

/** Without its choices a section of the drawer is missing, which the list does without. */
const silently = () => undefined

const room = app.model({
  namespace: 'room',
  perPage: true,
  state: {} as RoomState,
  effects: {
    initPage({ parkID }: { parkID: Id | null }, fx) {
      fx.put({ type: 'getProjectsAction', param: { parkID }, fail: silently })
      fx.put({ type: 'getTagByTagClassAction', data: 'ROOM/huiyskrnrs', map: 'capacityTags', fail: silently })
      fx.put({ type: 'getTagByTagClassAction', data: 'ROOM/tigsb', map: 'equipmentTags', fail: silently })
    },
    async getProjectsAction({ param }: { param: { parkID: Id | null } }, fx) {
      fx.put({ type: 'input', data: { projectsData: await resourceRoomIndexService.getResource(param) } })
    },
    async getBuildsAction({ id, parmas }: { id: Id; parmas: { parkID: Id | null } }, fx) {
      const buildingsData = await resourceRoomIndexService.getBuildinds(id, parmas)
      if (fx.state.projectsItem?.ID === id) fx.put({ type: 'input', data: { buildingsData } })
    },
    async getTagByTagClassAction({ data, map }: { data: string; map: 'capacityTags' | 'equipmentTags' }, fx) {
      fx.put({ type: 'input', data: { [map]: await tagService.getTagByTagClass(data) } })
    },
    async getResourceAction({ postion }: { postion: ResourceQuery }, fx) {
      await fx.page(() => resourceResourceService.getResource(postion))
    },
  },
})

declare module 'corekit' {
  interface Models {
    room: typeof room
  }
}
