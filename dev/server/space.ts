/*
 * Answers for projects and the rooms in them by filtering the store's arrays anew at each request.
 * A resource knows its building but not its project, so the room list goes through the building to
 * find out where a room belongs.
 */
import type { SpaceRoom } from '../../src/services/resource'
import { paged } from './core/paged'
import { fail, get } from './core/route'

export const spaceRoutes = [
  /** With their statistics page by page, else all at once. */
  get('Resource/RoomIndex/GetProjects', ({ store, query }) => {
    const projects = store.spaceProjects.filter(({ ParkID }) => ParkID === query.number('parkID'))
    return query.text('statistics') ? paged(query, projects) : projects
  }),
  get(
    'Resource/RoomIndex/GetProject/:id',
    ({ store, id }) => store.spaceProjects.find(({ ID }) => String(ID) === id) ?? fail(404, '该项目不存在'),
  ),
  get('Resource/RoomIndex/GetRoomStatistics', ({ store, query }) => {
    const isInProject = (buildingID: number) =>
      store.buildings.find(({ ID }) => ID === buildingID)?.ProjectID === query.number('projectID')
    const rows = store.resources
      .filter(({ BuildingID, RoomTypeID }) => isInProject(BuildingID) && RoomTypeID === query.number('RoomType'))
      .map(({ ID, RoomID, ChargingArea, ...resource }): SpaceRoom => {
        const { RoomName, RoomTypeID, DayPriceType, MaxCapacity, BuildingName, Address, FileUsageUrl } = resource
        const room = { RoomName, RoomTypeID, DayPriceType, MaxCapacity, BuildingName, Address, FileUsageUrl }
        // `ID` changes its meaning here: the row goes by its RoomID, while the resource's own ID
        // moves to ResourceID.
        return { ...room, ID: RoomID, ResourceID: ID, EstimateArea: ChargingArea }
      })
    // Paging an empty list lends the shape of the answer; Items then holds all matching rows,
    // whatever page was asked for.
    return { ...paged(query, []), Items: rows }
  }),
]
