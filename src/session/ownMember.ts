import type { Fx } from '@/corekit'
import type { Member } from '@/services/member'
import './member.model'

/** For effects: the signed-in person as a member of the parks; nothing while nobody is signed in. */
export async function ownMember(fx: Fx<object>): Promise<Member | undefined> {
  let own: Member | undefined
  // The state may lose it again before the caller goes on.
  await fx.put({ type: 'member/getCurrentMemberInfo', callback: member => (own = member) })
  return own
}
