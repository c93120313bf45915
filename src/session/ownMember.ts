import type { Fx } from '@/corekit'
import type { Member } from '@/services/member'
import './member.model'

/** For effects: the signed-in person as a member of the parks; nothing while nobody is signed in. */
export async function ownMember(fx: Fx<object>): Promise<Member | undefined> {
  await fx.put({ type: 'member/getCurrentMemberInfo' })
  return fx.select('member')?.member
}
