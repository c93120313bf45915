import { validCertifies } from 'components/certifyGate/currentCertify'
import { currentPark } from 'components/park'
import type { Fx, PagedResult, PageRequest } from 'corekit'
import { memberService, type Member, type MemberCertify } from 'services/member'
import { administeredCompany } from '../certification'
import '../member.model'

type Staff = (fx: Fx<object>, query: PageRequest) => Promise<PagedResult<MemberCertify>>

/**
 * Certifications with a company of the signed-in person in the current park. Without such a company nothing is asked for:
 * the server would answer with the staff of all.
 */
const staffOf =
  (companyOf: (member: Partial<Member> | undefined) => number | undefined): Staff =>
  async (fx, query) => {
    await fx.put({ type: 'member/getCurrentMemberInfo' })
    const CompanyID = companyOf(fx.select('member')?.member)
    if (!CompanyID) return { Items: [] }
    return memberService.getStaffCertify({ ...query, CompanyID, ParkID: currentPark().ParkID })
  }

/** The company in which the person has been passed, in whatever role. */
export const ownCompany = (member: Partial<Member> | undefined) => validCertifies(member)[0]?.CompanyID

/** Of the company that the person administers. */
export const ownStaff = staffOf(administeredCompany)

/** Of the company that the person works for. */
export const colleagues = staffOf(ownCompany)
