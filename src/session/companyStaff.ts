import type { Fx, PagedResult, PageRequest } from '@/corekit'
import { memberService, type Member, type MemberCertify } from '@/services/member'
import { administeredCompany } from './certification'
import { validCertifies } from './currentCertify'
import { ownMember } from './member.model'
import { currentPark } from './park'

/**
 * Certifications with a company in the current park. Without a company nothing is asked for: the server would answer with
 * the staff of all.
 */
export async function companyStaff(
  CompanyID: number | undefined,
  query: PageRequest,
): Promise<PagedResult<MemberCertify>> {
  if (!CompanyID) return { Items: [] }
  return (await memberService.getStaffCertify({ ...query, CompanyID, ParkID: currentPark().ParkID })) ?? {}
}

type Staff = (fx: Fx<object>, query: PageRequest) => Promise<PagedResult<MemberCertify>>

/** The staff of a company of the signed-in person. */
const staffOf =
  (companyOf: (member: Partial<Member> | undefined) => number | undefined): Staff =>
  async (fx, query) =>
    companyStaff(companyOf(await ownMember(fx)), query)

/** The company in which the person has been passed, in whatever role. */
export const ownCompany = (member: Partial<Member> | undefined) => validCertifies(member)[0]?.CompanyID

/** Of the company that the person administers. */
export const ownStaff = staffOf(administeredCompany)

/** Of the company that the person works for. */
export const colleagues = staffOf(ownCompany)
