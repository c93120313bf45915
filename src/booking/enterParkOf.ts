import '@/session/park.model'
import type { Fx } from '@/corekit'
import type { Resource } from '@/services/resource'
import { certifiesIn } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { stillWanted } from '@/session/stillWanted'

/**
 * A resource is booked as a member of its own park, and the order is found there. Whoever may not book there stays in the
 * present park.
 */
export async function enterParkOf(resource: Resource | null | undefined, fx: Fx<object>): Promise<void> {
  const { ParkID: ID, ParkName = '' } = resource ?? {}
  if (!ID || Number(ID) === Number(currentPark().ParkID)) return
  const isWanted = stillWanted()
  const [certify] = certifiesIn(ID, await ownMember(fx))
  if (certify?.IsValid && isWanted()) fx.put({ type: 'park/enter', park: { ID: Number(ID), ParkName } })
}
