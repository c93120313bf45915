import type { MemberCertify } from '@/services/member'
import { initialOf } from './initials'

/** A colleague in the list. The first of a letter carries its heading, the last ends its card. */
export interface Contact extends MemberCertify {
  initial: string
  isFirst: boolean
  isLast: boolean
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ#'.split('')

/** Colleagues by the first letter of their names. Those of one letter keep the server's order; who has no name comes last. */
export function bucketContactsByInitial(colleagues: readonly MemberCertify[]): Contact[] {
  const buckets = new Map(LETTERS.map(letter => [letter, [] as MemberCertify[]]))
  for (const colleague of colleagues) buckets.get(initialOf(colleague.Account?.RealName))?.push(colleague)
  return [...buckets].flatMap(([initial, bucket]) =>
    bucket.map((colleague, i) => ({ ...colleague, initial, isFirst: i === 0, isLast: i === bucket.length - 1 })),
  )
}
