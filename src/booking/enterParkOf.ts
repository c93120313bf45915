import '@/session/park.model'
import type { Fx } from '@/corekit'
import type { Resource } from '@/services/resource'
import { currentPark } from '@/session/park'

/** A resource is booked as a member of its own park, and the order is found there. */
export function enterParkOf(resource: Resource | null | undefined, fx: Fx<object>): void {
  const { ParkID: ID, ParkName = '' } = resource ?? {}
  if (!ID || Number(ID) === Number(currentPark().ParkID)) return
  fx.put({ type: 'park/enter', park: { ID: Number(ID), ParkName } })
}
