import { currentPark } from 'components/park'
import type { PagedResult, PageRequest } from 'corekit'
import { memberService, type MemberCertify } from 'services/member'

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
