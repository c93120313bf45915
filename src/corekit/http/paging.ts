import type { ParamValue } from './requestParams'

/** Answer of every paged list; there is more while `CurrentPage` is below `TotalPages`. */
export interface PagedResult<Row> {
  /** Absent or "" when the server found nothing. */
  Items?: Row[] | ''
  CurrentPage?: number
  TotalPages?: number
  TotalItems?: number
}

/** Query of every paged list; the list's own filters stand beside these. */
export interface PageRequest {
  /** From 1. */
  PageIndex?: number
  PageSize?: number
  ParkID?: string | number
  /** Search text. */
  key?: string
  /** Fields split by commas, each optionally followed by asc or desc. */
  orderBy?: string
  [filter: string]: ParamValue
}

/** Rows of a page when the server isn't told how many. */
const SERVER_SIZE = 15

/** `PageSize` of a list that leaves it to the server: only a request for several pages in one must name it. */
export const sizeOfPages = (pages = 1) => (pages > 1 ? SERVER_SIZE * pages : undefined)
