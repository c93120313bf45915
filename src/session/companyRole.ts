import type { MemberCertify } from '@/services/member'

/** What somebody can be in a company. */
export enum CompanyRole {
  ADMIN = 1,
  COMPANY_STAFF = 2,
  BUSINESS_ADMIN = 3,
}

export const hasRole = ({ Permission }: MemberCertify, role: number): boolean =>
  Permission?.some(({ ID }) => ID === role) ?? false

/** Whoever has been passed as more than staff acts for the company. */
export const actsForCompany = (certification: MemberCertify | undefined): certification is MemberCertify =>
  certification?.IsValid === true &&
  (hasRole(certification, CompanyRole.ADMIN) || hasRole(certification, CompanyRole.BUSINESS_ADMIN))
