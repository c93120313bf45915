import type { Id } from '@/corekit'
import type { Member, MemberCertify } from '@/services/member'
import { currentPark } from './park'

type KnownMember = Partial<Member> | undefined

/** The person's certifications with companies of a park. */
export const certifiesIn = (ParkID: Id | undefined, member: KnownMember): MemberCertify[] =>
  (member?.Certify ?? []).filter(entry => Number(entry.ParkID) === Number(ParkID))

/** The certification that counts in the current park, in whatever state: the first one there. */
export const currentCertify = (member: KnownMember) => certifiesIn(currentPark().ParkID, member)[0]

/** Those of the current park that have been passed. Forms are filled in with the company of the first. */
export const validCertifies = (member: KnownMember) =>
  certifiesIn(currentPark().ParkID, member).filter(({ IsValid }) => IsValid)

/** Their companies in one line, as posts and profiles name them. */
export const companyNames = (member: KnownMember): string =>
  validCertifies(member)
    .map(({ CompanyName }) => CompanyName)
    .join(',')
