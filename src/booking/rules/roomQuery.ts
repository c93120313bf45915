/*
 * Builds the query for one page of rooms from what the list brings along and what is chosen in the
 * filter drawer. The fields of the list are in each query; a choice adds its own fields only when
 * it is set, so null or undefined leaves no key behind.
 */
import type { Id } from '@/corekit'
import type { ResourceQuery, SpaceBuilding, SpaceProject } from '@/services/resource'
import type { Tag } from '@/services/tag'
import type { BookingWindow } from './window'

/** Persons by the value of the chosen tag. Neighbours share their bounds. */
export const capacityRanges = [
  { minCapacity: 0, maxCapacity: 4 },
  { minCapacity: 5, maxCapacity: 8 },
  { minCapacity: 8, maxCapacity: 12 },
  { minCapacity: 12, maxCapacity: 20 },
  { minCapacity: 20, maxCapacity: null },
] as const

/**
 * Only `charge` reaches the query. For free rooms it is false, so a choice has to be recognized by
 * its entry and not by this flag.
 */
export const chargeOptions = [
  { label: '免费', ID: '10011', charge: false },
  { label: '收费', ID: '10010', charge: true },
] as const

/** What is chosen in the filter drawer. */
export interface RoomFilter {
  /**
   * The text "null" counts as no search text, just like an empty one.
   */
  readonly key?: string
  readonly projectsItem?: SpaceProject | null
  readonly buildingItem?: SpaceBuilding | null
  readonly chargeItem?: (typeof chargeOptions)[number] | null
  readonly capacityTag?: Tag | null
  readonly equipmentTag?: Tag | null
}

interface RoomList extends BookingWindow {
  readonly resourceType: Id
  readonly pageIndex: number
  readonly parkID: Id | null
  /** The search text with which the list was opened; it holds until the filters are reset. */
  readonly addressKey?: string
}

export function roomQuery(list: RoomList, filter: RoomFilter): ResourceQuery {
  const { key, projectsItem, buildingItem, chargeItem, capacityTag, equipmentTag } = filter
  // The tag's value is an index into the table: "1" finds 5 to 8 persons. An empty value parses to
  // NaN and "5" lies behind the last entry; both find undefined, and the query then has no bounds
  // for the persons.
  const capacity = capacityRanges[Number.parseInt(capacityTag?.TagValue ?? '', 10)]
  return {
    ResourceType: list.resourceType,
    StartDate: list.start,
    EndDate: list.end,
    PageIndex: list.pageIndex,
    Key: list.addressKey || (key && key !== 'null' ? key : ''),
    parkID: list.parkID,
    IsFilterEffective: true,
    OrderBy: 'Resource.Sequence,Resource.InputTime desc',
    ...(equipmentTag && { TagIDs: equipmentTag.TagValue }),
    ...(capacity && { MinCapacity: capacity.minCapacity, MaxCapacity: capacity.maxCapacity }),
    ...(projectsItem && { ProjectID: projectsItem.ID }),
    ...(buildingItem && { BuildingID: buildingItem.ID }),
    ...(chargeItem && { IsCharge: chargeItem.charge }),
  }
}
