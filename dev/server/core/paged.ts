import type { Query } from './query'

interface PagedResult<Item> {
  Items: Item[]
  CurrentPage: number
  TotalPages: number
  TotalItems: number
}

/** One page of the rows by `PageIndex`, `PageSize` and `orderBy`. The rows are already filtered. */
export function paged<Item extends object>(query: Query, rows: readonly Item[]): PagedResult<Item> {
  const size = query.number('PageSize') || 15
  const page = query.number('PageIndex') || 1
  return {
    Items: sorted(rows, query.text('orderBy')).slice((page - 1) * size, page * size),
    CurrentPage: page,
    TotalPages: Math.ceil(rows.length / size),
    TotalItems: rows.length,
  }
}

/** `order` is a list such as "Delivery.IsRead asc,Message.InputTime desc". */
function sorted<Item extends object>(rows: readonly Item[], order: string): Item[] {
  const fields = order
    .split(',')
    .map(part => part.trim().split(/\s+/))
    .filter(([path]) => path)
    .map(([path = '', direction]) => ({ path: path.split('.'), sign: direction?.toLowerCase() === 'desc' ? -1 : 1 }))
  return [...rows].sort((a, b) => {
    for (const { path, sign } of fields) {
      const difference = compare(read(a, path), read(b, path))
      if (difference) return difference * sign
    }
    return 0
  })
}

/** In a list of plain records a field may stand behind the name of their table: "Circle.Sequence". */
function read(record: unknown, path: string[]): unknown {
  const [first = '', ...rest] = path
  const own = rest.length && !(first in (record as object)) ? rest : path
  return own.reduce((value, key) => (value as Record<string, unknown> | undefined)?.[key], record)
}

function compare(a: unknown, b: unknown): number {
  if (typeof a === 'string' && typeof b === 'string') return a.localeCompare(b, 'zh-CN')
  return Number(a ?? 0) - Number(b ?? 0)
}
