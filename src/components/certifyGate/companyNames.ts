import { currentPark } from 'components/park'
import type { Member } from 'services/member'

/** The companies with which the person is certified in the current park, as posts and profiles name them. */
export function companyNames(member: Partial<Member> | undefined): string {
  const { ParkID } = currentPark()
  return (member?.Certify ?? [])
    .filter(entry => entry.IsValid && Number(entry.ParkID) === Number(ParkID))
    .map(({ CompanyName }) => CompanyName)
    .join(',')
}
