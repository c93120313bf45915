import type { Account } from '@/services/authorization'
import type { Tag } from '@/services/tag'

/** Each score has tags of its own. They lie below the tag whose value is the score. */
export function offeredTags(tags: readonly Tag[] = [], satisfaction: number): Tag[] {
  const score = tags.find(({ Layer, TagValue }) => Layer === 0 && TagValue === String(satisfaction))
  return score ? tags.filter(({ ParentID }) => ParentID === score.ID) : []
}

export const toggleTag = (chosen: readonly Tag[], tag: Tag): Tag[] =>
  chosen.some(({ ID }) => ID === tag.ID) ? chosen.filter(({ ID }) => ID !== tag.ID) : [...chosen, tag]

/** How the author is called in public. Of an anonymous name only its ends can be read. */
export function nickNameHandle({ NickName, LoginName }: Partial<Account>, isAnonymous = false): string {
  const name = NickName || LoginName || ''
  if (!isAnonymous) return name
  const letters = Array.from(name)
  if (!letters.length) return '网站会员'
  return letters.length === 1 ? `${name}*` : `${letters[0]}****${letters.at(-1)}`
}
