/*
 * Answers questions about bookable resources: lists, details, availability, prices and reviews.
 * Two kinds are told apart by isCounted: those made up of items, whose free items are counted, and
 * those booked as a whole, which are free or not within a window. shown turns a stored resource
 * into its public form and adds that number. Requests may spell the dates with a capital or a
 * small letter, so the handlers accept both.
 */
import type { ResourceQuery, ResourceStatusQuery } from '../../src/services/resource'
import { paged } from './core/paged'
import { Query } from './core/query'
import { type Context, fail, get, post } from './core/route'
import { isCounted } from './counted'
import { itemsOf } from './items'
import type { Store } from './seed'
import { stamp } from './seed/dates'
import { equipmentNames, type StoredResource } from './seed/resources'
import { isFree, slotsOf } from './slots'

const MOST = 20

/** A resource as lists and details show it, for the window asked for. */
function shown(store: Store, resource: StoredResource, start: string, end: string) {
  // The underscored parts are taken out only to keep them from the answer; what remains in record
  // is sent.
  const {
    periods: _periods,
    devices: _devices,
    config: _config,
    equipment: _equipment,
    closed: _closed,
    ...record
  } = resource
  // A resource booked as a whole gives 1 or 0, one with items the number of those with Status 0. A
  // resource that isn't valid shows 0 without being examined.
  const countFree = () =>
    isCounted(resource)
      ? itemsOf(store, resource, start, end).filter(({ Status }) => Status === 0).length
      : Number(isFree(store, resource, start, end))
  return { ...record, FreeItems: resource.IsValid ? countFree() : 0 }
}

const find = ({ store, id }: Context<unknown>): StoredResource =>
  store.resources.find(({ ID }) => String(ID) === id) ?? fail(404, '该资源不存在')

/**
 * A period without a price counts as free, so a single one makes the lowest price 0.
 */
const lowestPrice = ({ periods }: StoredResource) => Math.min(...periods.map(({ Price = 0 }) => Price))

function list({ store, body }: Context<ResourceQuery>) {
  const { Key, MinCapacity, MaxCapacity, IsCharge, TagIDs, ProjectID, BuildingID } = body
  // A criterion that is left out lets everything pass. A resource without a capacity counts as
  // holding 0 persons. IsCharge is compared with whether the lowest price is above 0, so false
  // finds resources with at least one free period.
  const rows = store.resources.filter(resource => {
    const { MaxCapacity: persons = 0 } = resource
    const building = store.buildings.find(({ ID }) => ID === resource.BuildingID)
    return (
      resource.ParkID === Number(body.parkID) &&
      resource.RoomTypeID === Number(body.ResourceType) &&
      (!Key || resource.RoomName.includes(Key)) &&
      persons >= (MinCapacity ?? 0) &&
      persons <= (MaxCapacity ?? Infinity) &&
      (IsCharge === undefined || IsCharge === lowestPrice(resource) > 0) &&
      (TagIDs === undefined || resource.equipment.includes(String(TagIDs))) &&
      (!ProjectID || building?.ProjectID === Number(ProjectID)) &&
      (!BuildingID || resource.BuildingID === Number(BuildingID))
    )
  })
  const { PageIndex, PageSize = '' } = body
  // paged reads its settings from a Query, but here they come in the body, so they are wrapped as
  // if they had been in the address.
  const page = new Query(
    new URLSearchParams({ PageIndex: String(PageIndex), PageSize: String(PageSize), orderBy: 'Sequence' }),
  )
  const start = stamp(body.StartDate ?? body.startDate)
  const end = stamp(body.EndDate ?? body.endDate)
  const answer = paged(page, rows)
  // Availability is worked out after paging, just for the rows that are sent.
  return { ...answer, Items: answer.Items.map(resource => shown(store, resource, start, end)) }
}

const onePage = <Item>(Items: Item[]) => ({ Items, CurrentPage: 1, TotalPages: 1, TotalItems: Items.length })

export const resourceRoutes = [
  post<ResourceQuery>('Resource/Resource/GetRoomResource', list),
  post<ResourceStatusQuery>('Resource/Resource/GetRoomResource/:id', ctx => {
    const { StartDate, EndDate, startDate, endDate } = ctx.body
    return onePage([shown(ctx.store, find(ctx), stamp(StartDate ?? startDate), stamp(EndDate ?? endDate))])
  }),
  post<ResourceStatusQuery>('Resource/Resource/GetRoomResourceStatus', ({ store, body }) => {
    // The answer follows the order of the store, not that of the IDs asked for, and unknown IDs
    // are left out. A caller can't match the results by position.
    const resources = store.resources.filter(({ ID }) => body.ResourceIDs.map(Number).includes(ID))
    const start = stamp(body.StartDate)
    // Items are judged over the whole window, slots only on the day on which it starts.
    return onePage(
      resources.map(resource => ({
        Items: isCounted(resource)
          ? itemsOf(store, resource, start, stamp(body.endDate ?? body.EndDate))
          : slotsOf(store, resource, start.slice(0, 10)),
      })),
    )
  }),
  get('Resource/Resource/GetResourceConfig/:id', ctx => find(ctx).config),
  get('Resource/Resource/GetResourceTopic/:id', ({ store, id, query }) => {
    // However many are asked for, one answer holds no more than these.
    const size = Math.min(query.number('PageSize') ?? MOST, MOST)
    // Asking for 50 gives 20, asking for 5 gives 5, and no size gives 20.
    const page = new Query(new URLSearchParams({ PageIndex: query.text('PageIndex'), PageSize: String(size) }))
    return paged(
      page,
      store.evaluations.filter(({ ResourceID }) => String(ResourceID) === id),
    )
  }),
  get('Resource/RoomIndex/GetBuildings/:id', ({ store, id }) =>
    store.buildings.filter(({ ProjectID }) => String(ProjectID) === id),
  ),
  get('Resource/RoomIndex/GetMeetingRoomByResource/:id', ctx => {
    const resource = find(ctx)
    // RoomName and IsValid are picked by hand, like the rest, so a new field of a resource doesn't
    // appear here by itself.
    const { RoomName, MaxCapacity, Address, ContactPerson, ContactTel, ParkID, ParkName, IsValid } = resource
    return {
      MeetingRoom: {
        RoomName,
        MaxCapacity,
        Address,
        ContactPerson,
        ContactTel,
        TagList: equipmentNames(resource.equipment),
      },
      Resource: {
        ID: resource.ID,
        RoomID: resource.RoomID,
        RoomName,
        RoomTypeID: resource.RoomTypeID,
        ParkID,
        ParkName,
        IsValid,
      },
      TimePrice: resource.periods,
      Device: resource.devices,
    }
  }),
]
