import { app, sizeOfPages, type Id, type ListState } from 'corekit'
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
  state: {} as RoomState,
  effects: {
    initPage({ parkID }: { parkID: Id | null }, fx) {
      fx.put({ type: 'getProjectsAction', param: { parkID }, fail: silently })
      fx.put({ type: 'getTagByTagClassAction', data: 'ROOM/huiyskrnrs', map: 'capacityTags', fail: silently })
      fx.put({ type: 'getTagByTagClassAction', data: 'ROOM/tigsb', map: 'equipmentTags', fail: silently })
    },
    async getProjectsAction({ param }: { param: { parkID: Id | null } }, fx) {
      fx.input({ projectsData: await resourceRoomIndexService.getResource(param) })
    },
    async getBuildsAction({ id, parmas }: { id: Id; parmas: { parkID: Id | null } }, fx) {
      const buildingsData = await resourceRoomIndexService.getBuildinds(id, parmas)
      if (fx.state.projectsItem?.ID === id) fx.input({ buildingsData })
    },
    async getTagByTagClassAction({ data, map }: { data: string; map: 'capacityTags' | 'equipmentTags' }, fx) {
      fx.input({ [map]: await tagService.getTagByTagClass(data) })
    },
    async getResourceAction({ postion, pages }: { postion: ResourceQuery; pages?: number }, fx) {
      const query = { PageSize: sizeOfPages(pages), ...postion }
      await fx.page(() => resourceResourceService.getResource(query), { pages })
    },
  },
})

declare module 'corekit' {
  interface Models {
    room: typeof room
  }
}
