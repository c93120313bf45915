import type { Member, MemberCertify } from '@/services/member'
import { CompanyRole, hasRole } from '@/session/companyRole'
import { currentCertify } from '@/session/currentCertify'

export const companyRoleNames: Readonly<Record<number, string | undefined>> = {
  [CompanyRole.ADMIN]: '企业管理员',
  [CompanyRole.COMPANY_STAFF]: '企业员工',
  [CompanyRole.BUSINESS_ADMIN]: '业务管理员',
}

/** State of an application, as lists are filtered by it. */
export enum CertifyStatus {
  ALL = '',
  UNCONFIRM = 0,
  COMPLETE = 1,
  REFUSE = 2,
}

/** Nothing for a state that nobody knows, such as null. */
export function certifyStatusOf({ IsValid }: Partial<MemberCertify>): CertifyStatus | undefined {
  if (IsValid === undefined) return CertifyStatus.UNCONFIRM
  if (IsValid === null) return undefined
  return IsValid ? CertifyStatus.COMPLETE : CertifyStatus.REFUSE
}

/** How a person stands in the current park; nothing while the member isn't known. */
export function certifyStatusText(member: Partial<Member> | undefined): string | undefined {
  if (!member?.Certify) return undefined
  const certification = currentCertify(member)
  if (!certification) return '未认证'
  if (certification.IsValid === undefined) return '待审核'
  return certification.IsValid === false ? '已退回' : '已认证'
}

/** The same in one of four words; who has left a company isn't certified any more. */
export const certifyStateText = (member: Partial<Member> | undefined): string =>
  currentCertify(member)?.IsCancel ? '未认证' : (certifyStatusText(member) ?? '未认证')

/** Where a person follows the own certification: its record, or the form if there is none that counts. */
export function certifyPath(member: Partial<Member> | undefined): string {
  const certification = currentCertify(member)
  return certification && !certification.IsCancel ? `certifyDetail/${certification.ID}` : 'certify'
}

/** The roles of a certification, such as "企业员工,企业管理员". */
export const formatPermissionNames = (certification: Partial<MemberCertify> | undefined): string =>
  (certification?.Permission ?? []).flatMap(({ ID }) => companyRoleNames[ID] ?? []).join()

/**
 * The company that the person administers in the current park. Staff and applications are asked for with it alone:
 * without a company the server would give those of all.
 */
export function administeredCompany(member: Partial<Member> | undefined): number | undefined {
  const certification = currentCertify(member)
  const isAdmin = certification?.IsValid === true && hasRole(certification, CompanyRole.ADMIN)
  return isAdmin ? certification.CompanyID : undefined
}
