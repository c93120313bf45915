import { sizeOfPages, type Fx, type Id, type ListState } from '@/corekit'
import {
  resourceResourceService,
  resourceRoomIndexService,
  type Resource,
  type ResourceQuery,
  type SpaceBuilding,
  type SpaceProject,
} from '@/services/resource'
import type { Tag } from '@/services/tag'
import type { RoomFilter } from '../rules/roomQuery'

/** A list of what can be booked, with its filters. */
export interface ResourceListState extends RoomFilter, ListState {
  Items?: Resource[]
  /** The filter drawer. */
  isOpen?: boolean
  projectsData?: SpaceProject[]
  /** Those of the chosen project; empty when any project is fine. */
  buildingsData?: SpaceBuilding[]
  /** For rooms alone, like the next. */
  capacityTags?: Tag[]
  equipmentTags?: Tag[]
}

type Tools = Fx<ResourceListState>

/** What the lists of rooms and of positions have in common. */
export const resourceListEffects = {
  async getProjectsAction({ param }: { param: { parkID: Id | null } }, fx: Tools) {
    fx.input({ projectsData: await resourceRoomIndexService.getResource(param) })
  },
  async getBuildsAction({ id, parmas }: { id: Id; parmas: { parkID: Id | null } }, fx: Tools) {
    const buildingsData = await resourceRoomIndexService.getBuildinds(id, parmas)
    if (fx.state.projectsItem?.ID === id) fx.input({ buildingsData })
  },
  async getResourceAction({ postion, pages }: { postion: ResourceQuery; pages?: number }, fx: Tools) {
    const query = { PageSize: sizeOfPages(pages), ...postion }
    await fx.page(() => resourceResourceService.getResource(query), { pages })
  },
}

/** Without its choices a section of the drawer is missing, which the list does without. */
export const silently = () => undefined
