import { dropTags } from '@/corekit'

const ENTITIES = [
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&apos;', "'"],
  ['&amp;', '&'],
] as const

const MORE = '······'

/** The short plain title that the server keeps with a text; `limit` counts the characters, nothing means all. */
export function textExcerpt(text: string | null | undefined, limit = 0): string {
  const decoded = ENTITIES.reduce((all, [entity, sign]) => all.replaceAll(entity, sign), text ?? '')
  const plain = dropTags(decoded.replaceAll('&nbsp;', ''))
  if (!limit || plain.length <= limit) return plain
  // Half an emoji would be stored as a broken character.
  return plain.slice(0, limit - 3).replace(/[\uD800-\uDBFF]$/, '') + MORE
}
