import { validCertifies } from 'components/certifyGate/currentCertify'
import { companyStaff } from 'components/companyStaff'
import type { Fx, PagedResult, PageRequest } from 'corekit'
import type { Member, MemberCertify } from 'services/member'
import { administeredCompany } from '../certification'
import '../member.model'

type Staff = (fx: Fx<object>, query: PageRequest) => Promise<PagedResult<MemberCertify>>

/** The staff of a company of the signed-in person. */
const staffOf =
  (companyOf: (member: Partial<Member> | undefined) => number | undefined): Staff =>
  async (fx, query) => {
    await fx.put({ type: 'member/getCurrentMemberInfo' })
    return companyStaff(companyOf(fx.select('member')?.member), query)
  }

/** The company in which the person has been passed, in whatever role. */
export const ownCompany = (member: Partial<Member> | undefined) => validCertifies(member)[0]?.CompanyID

/** Of the company that the person administers. */
export const ownStaff = staffOf(administeredCompany)

/** Of the company that the person works for. */
export const colleagues = staffOf(ownCompany)
