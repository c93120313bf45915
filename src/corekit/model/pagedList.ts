import type { PagedResult } from '../http'
import type { Instance, State } from './instance'
import type { PageOptions } from './types'

/** Which page of the server's list a row came with. Rows that a reducer replaced count as their neighbour's. */
const pageOf = new WeakMap<object, number>()

/**
 * Loads one page of a list into the state. An answer that a later request has overtaken is dropped whole; page 1
 * replaces the list, page n the rows of page n, so that loading a page again doubles nothing.
 */
export async function loadPage<Row>(
  instance: Instance,
  load: () => Promise<PagedResult<Row>>,
  { key = '', pages = 1 }: PageOptions = {},
): Promise<PagedResult<Row> | undefined> {
  const ticket = (instance.tickets.get(key) ?? 0) + 1
  instance.tickets.set(key, ticket)
  const isLatest = () => instance.tickets.get(key) === ticket
  setListFlags(instance, key, { refreshing: true, hasFailed: false })
  try {
    // An empty answer is an empty list.
    const answer = (await load()) ?? {}
    if (!isLatest()) return undefined
    const list = mergePage(listIn(instance, key), answer, pages)
    instance.reduce('input', { type: 'input', data: key ? { [key]: list } : list })
    return answer
  } catch (error) {
    if (isLatest()) setListFlags(instance, key, { refreshing: false, hasFailed: true })
    throw error
  }
}

const listIn = (instance: Instance, key: string) => ((key ? instance.state[key] : instance.state) ?? {}) as State

function setListFlags(instance: Instance, key: string, flags: State): void {
  instance.setFlags(key ? { [key]: { ...listIn(instance, key), ...flags } } : flags)
}

function mergePage<Row>(held: State, answer: PagedResult<Row>, asked: number): State {
  const first = answer.CurrentPage ?? 1
  const pages = isOnePage(held, answer) ? 1 : asked
  const last = first + pages - 1
  const size = Math.ceil((answer.Items?.length ?? 0) / pages)
  // The server counts in pages of the size it was asked for, the list in its own.
  const { TotalPages = 1, TotalItems = 0 } = answer
  const total = pages === 1 ? TotalPages : TotalPages > 1 ? Math.ceil(TotalItems / size) : last
  // A server that doesn't number its pages would send the same one again and again.
  const hasMore = answer.CurrentPage !== undefined && last < total
  const merged: State = { ...answer, CurrentPage: last, TotalPages: total, refreshing: false, hasMore }
  // Without rows the server leaves them out or sends "", and yet the pages before this one stay.
  for (const [name, rows] of Object.entries({ ...answer, Items: answer.Items || [] })) {
    if (!Array.isArray(rows)) continue
    rows.forEach((row, i) => tag(row, first + (pages > 1 ? Math.floor(i / size) : 0)))
    merged[name] = first === 1 ? rows : splice(held[name], rows, first, last)
  }
  return merged
}

/** Some lists of the server come in pages of one size, however large a one is asked for. */
function isOnePage<Row>(held: State, { Items, TotalItems = 0 }: PagedResult<Row>): boolean {
  const count = Items?.length ?? 0
  const before: unknown[] = Array.isArray(held['Items']) ? held['Items'] : []
  // Where the rows of all later pages were replaced, less came than was there.
  const later = before.findIndex(row => (pageOf.get(row as object) ?? 1) > 1)
  return count < TotalItems && count <= (later < 0 ? before.length - 1 : later)
}

function tag(row: unknown, page: number): void {
  if (typeof row === 'object' && row !== null) pageOf.set(row, page)
}

function splice(held: unknown, rows: unknown[], first: number, last: number): unknown[] {
  const before: unknown[] = []
  const after: unknown[] = []
  let page = 1
  for (const row of Array.isArray(held) ? held : []) {
    page = (typeof row === 'object' && row !== null && pageOf.get(row)) || page
    if (page < first) before.push(row)
    else if (page > last) after.push(row)
  }
  return [...before, ...rows, ...after]
}
