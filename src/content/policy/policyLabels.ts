import type { Policy } from 'services/policy'

/** What stands below the title of a policy in a list: its keywords and its first two tags. */
export function policyLabels({ KeyWords, ApplyTags }: Policy): string[] {
  const keywords = KeyWords?.split(',').filter(Boolean) ?? []
  return [...keywords, ...(ApplyTags ?? []).slice(0, 2).map(({ Name }) => Name)]
}
