/** What can be booked: `ResourceType` of orders and queries, `RoomTypeID` of resources, also as text in addresses. */
export const ResourceType = {
  WORKING: 2,
  MEETING: 3,
  ADVERTISEMENT: 4,
  PARKING: 5,
  SQUARE: 6,
  STUDIO: 7,
} as const

type Kind = number | string | undefined

const NAMES: Record<number, string | undefined> = {
  [ResourceType.WORKING]: '工位',
  [ResourceType.MEETING]: '会议室',
  [ResourceType.ADVERTISEMENT]: '广告位',
  [ResourceType.SQUARE]: '场地',
  [ResourceType.STUDIO]: '网红直播间',
}

const isOneOf =
  (...kinds: number[]) =>
  (kind: Kind): boolean =>
    kinds.includes(Number(kind))

/** Empty for a kind that isn't booked here. */
export const resourceTypeName = (kind: Kind): string => NAMES[Number(kind)] ?? ''

/** Booked by half hours of one day. */
export const isRoomType = isOneOf(ResourceType.MEETING, ResourceType.SQUARE, ResourceType.STUDIO)

/** Booked by their number, for days or months. */
export const isPositionType = isOneOf(ResourceType.WORKING, ResourceType.ADVERTISEMENT)
