import { currentPark } from 'components/park'
import type { Fx, PagedResult, PageRequest } from 'corekit'
import { memberService, type MemberCertify } from 'services/member'
import { administeredCompany } from '../certification'
import '../member.model'

/**
 * Certifications with the company that the signed-in person administers in the current park. Without such a company
 * nothing is asked for: the server would answer with the staff of all.
 */
export async function ownStaff(fx: Fx<object>, query: PageRequest): Promise<PagedResult<MemberCertify>> {
  await fx.put({ type: 'member/getCurrentMemberInfo' })
  const CompanyID = administeredCompany(fx.select('member')?.member)
  if (!CompanyID) return { Items: [] }
  return memberService.getStaffCertify({ ...query, CompanyID, ParkID: currentPark().ParkID })
}
