import { currentPark } from 'components/park'
import type { Member } from 'services/member'

/** The person's certification with a company of the current park. The first one for the park counts. */
export function currentCertify(member: Partial<Member> | undefined) {
  const { ParkID } = currentPark()
  return member?.Certify?.find(entry => Number(entry.ParkID) === Number(ParkID))
}
