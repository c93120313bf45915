import type { PickerEntry } from '@/corekit'
import type { Tag } from '@/services/tag'

export type TagEntry = Tag & PickerEntry & { children?: TagEntry[] }

/**
 * Tags of two levels as entries of a `Picker`. The value is the id alone, or with the name behind a comma for records
 * that hold both.
 */
export function buildTagTree(tags: readonly Tag[], idsOnly = false): TagEntry[] {
  const entries = (layer: number, parentID?: number): TagEntry[] =>
    tags
      .filter(({ Layer, ParentID }) => Layer === layer && (parentID === undefined || ParentID === parentID))
      .map(tag => ({ ...tag, label: tag.TagName, value: idsOnly ? tag.ID : `${tag.ID},${tag.TagName}` }))
  return entries(0).map(entry => ({ ...entry, children: entries(1, entry.ID) }))
}
