/*
 * Turns a search result into the sections that the page draws. The table `KINDS` says for each
 * kind where its entries lie, how to read them and which paths open one entry or the full list;
 * small base objects are spread in for what several kinds share. `sectionsOf` walks the table,
 * drops kinds without entries and applies `find` and `more` at once, while the other readers
 * remain functions that are called per entry.
 */
import type { GlobalSearchResult, SearchEntry } from '@/services/global'

type Read = (entry: SearchEntry) => string | undefined

interface Kind {
  title: string
  find: (found: GlobalSearchResult) => SearchEntry[] | undefined
  name: Read
  /** The record to which the cover is bound. */
  picture?: (entry: SearchEntry) => { BindTableName: string; BindTableID: number }
  /** May hold markup. */
  text: Read
  date: Read
  /** What opens an entry, beneath the search. */
  path: (entry: SearchEntry) => string
  /** The full list, which depends on what was found for places. */
  more: (first: SearchEntry) => string
  /** Only for somebody signed in. */
  isPersonal?: boolean
}

/**
 * `find` and `more` are left out because they have been applied by then: `entries` holds the
 * outcome of the first, and `more` is now a finished path.
 */
export interface Section extends Omit<Kind, 'find' | 'more'> {
  entries: SearchEntry[]
  more: string
}

const title: Read = ({ Title }) => Title
const inputTime: Read = ({ InputTime }) => InputTime
/**
 * Takes the table name when `KINDS` is built and the entry when it is drawn:
 * `coverOf('KXResource')` on ID 12 binds to record 12 of 'KXResource'.
 */
const coverOf = (BindTableName: string) => (entry: SearchEntry) => ({ BindTableName, BindTableID: entry.ID })

/**
 * 资讯 and 通知 share the one `Article` list and are told apart by the exact catalogue name; an
 * article from another catalogue appears in neither. A missing list stays undefined, which
 * `sectionsOf` takes as empty.
 */
const ofCatalogue =
  (name: string) =>
  ({ Article }: GlobalSearchResult) =>
    Article?.filter(({ CatalogueName }) => CatalogueName === name)

const article = { name: title, text: ({ ContentTEXT }: SearchEntry) => ContentTEXT, date: inputTime }
const articlePath = ({ ID }: SearchEntry) => `articleDetail/${ID}`

const place = {
  name: ({ RoomName }: SearchEntry) => RoomName,
  text: ({ Remarks }: SearchEntry) => Remarks,
  date: inputTime,
  // Type 3, offer 8, room 5 and price type 1 give '3/detail/8/5/1'; the order of the parts has to
  // agree with the detail routes.
  path: ({ RoomTypeID, ID, RoomID, DayPriceType }: SearchEntry) =>
    `${RoomTypeID}/detail/${ID}/${RoomID}/${DayPriceType}`,
  isPersonal: true,
}
const room = {
  ...place,
  // The pictures belong to the room, not to its offer.
  picture: ({ ID, RoomID }: SearchEntry) => ({ BindTableName: 'KXRoom', BindTableID: RoomID ?? ID }),
  // The list is split by type, so the first entry found decides which one opens.
  more: ({ RoomTypeID }: SearchEntry) => `resource/room/${RoomTypeID}`,
}
const position = {
  ...place,
  picture: coverOf('KXResource'),
  more: ({ RoomTypeID }: SearchEntry) => `resource/position/${RoomTypeID}`,
}

const offer = { text: ({ Summary }: SearchEntry) => Summary, date: inputTime, isPersonal: true }

/** In the order in which they are shown. */
const KINDS: Kind[] = [
  {
    title: '活动',
    find: found => found.Activity,
    name: title,
    picture: coverOf('STDActivity'),
    text: ({ ContentHTML }) => ContentHTML,
    // Activities show when applications start, unlike the other kinds, which show `inputTime`.
    date: ({ ApplyStartTime }) => ApplyStartTime,
    path: ({ ID }) => `activityDetail/${ID}`,
    more: () => 'activity',
  },
  {
    ...article,
    title: '资讯',
    find: ofCatalogue('动态资讯'),
    picture: coverOf('STDArticle'),
    path: articlePath,
    more: () => 'articleHome',
  },
  { ...article, title: '通知', find: ofCatalogue('通知通告'), path: articlePath, more: () => 'noticelist' },
  {
    title: '话题',
    find: found => found.Circle,
    name: ({ CircleName }) => CircleName,
    picture: coverOf('STDCircle'),
    text: ({ CircleAbout }) => CircleAbout,
    date: inputTime,
    path: ({ ID }) => `circleDetail/${ID}`,
    more: () => 'circlelist',
  },
  {
    title: '政策',
    find: found => found.Policy,
    name: title,
    text: ({ Content }) => Content?.ContentHTML,
    date: inputTime,
    path: ({ ID }) => `policydetail/${ID}`,
    more: () => 'policyList',
  },
  { ...room, title: '会议室', find: found => found.MeetingRoom },
  { ...position, title: '工位', find: found => found.Station },
  { ...position, title: '广告位', find: found => found.Advertising },
  { ...room, title: '场地', find: found => found.Venue },
  {
    ...offer,
    title: '服务机构',
    find: found => found.Institution,
    name: ({ OrganizationName }) => OrganizationName,
    picture: coverOf('KXInstitution'),
    // Without catalogue IDs '0' fills the last part, which would otherwise be empty. Encoding
    // keeps several IDs within one part: '3,7' becomes '3%2C7'.
    path: ({ ID, ServiceCatalogueIDs }) => `detail/${ID}/${encodeURIComponent(ServiceCatalogueIDs || '0')}`,
    more: () => 'market/0',
  },
  {
    ...offer,
    title: '服务产品',
    find: found => found.ServiceProduct,
    name: ({ ProductName }) => ProductName,
    picture: coverOf('KXServiceProduct'),
    path: ({ ID }) => `productdetail/${ID}`,
    more: () => 'serviceProduct/0',
  },
]

/** Those in which something was found. */
export const sectionsOf = (found: GlobalSearchResult): Section[] =>
  KINDS.flatMap(({ find, more, ...kind }) => {
    const entries = find(found) ?? []
    // An empty array adds nothing to the `flatMap`, so a kind without entries leaves no heading
    // behind. The check also guarantees `more` a first entry to read from.
    return entries[0] ? [{ ...kind, entries, more: more(entries[0]) }] : []
  })
