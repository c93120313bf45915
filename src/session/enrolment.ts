import type { Institution, Organization } from '@/services/institution'
import type { MemberCertify } from '@/services/member'
import { ApplyStatus } from '@/services/status'
import type { WorkOrder } from '@/services/workOrder'
import { CompanyRole, hasRole } from './companyRole'

const FROM_PC = 1
const CANCELLED: number = ApplyStatus.Cancel
const COMPLETED: number = ApplyStatus.Completed

/** Whether a company's application to offer services still counts. */
export const isLiveEnrolment = (application: WorkOrder | undefined): application is WorkOrder =>
  application !== undefined && application.Status !== CANCELLED

/** An institution that was entered without an application from this app. */
const isFromPC = (organization: Organization | undefined) => organization?.Source === FROM_PC

/** Where a company follows its enrolment as an institution. Without an application the page shows the institution itself. */
export function enrolmentPath(application: WorkOrder | undefined, organization: Organization | undefined): string {
  const isLive = isLiveEnrolment(application)
  const shown = organization && (isFromPC(organization) || !isLive) ? `?pcadd=${organization.ID}` : ''
  return `marketOrderDetail/${isLive ? application.ID : 0}${shown}`
}

/** The same, but nothing for a company that may apply. */
export const followedEnrolment = (application: WorkOrder | undefined, organization: Organization | undefined) =>
  isFromPC(organization) || isLiveEnrolment(application) ? enrolmentPath(application, organization) : undefined

/** How a company stands to the marketplace. */
interface Enrolment {
  /** Its application to become an institution. */
  applyDetailData?: WorkOrder
  institution?: Institution
}

/** The institution for which somebody may publish products and see to applications; nothing if there is none. */
export function ownInstitutionID(
  certification: MemberCertify,
  { applyDetailData: application, institution }: Enrolment,
): number | undefined {
  const isEnrolled = application?.Status === COMPLETED
  const isAllowed = (isEnrolled && hasRole(certification, CompanyRole.ADMIN)) || (application && institution)
  const id = isEnrolled ? application.BindTableID : institution?.Organization.ID
  return isAllowed && id ? Number(id) : undefined
}
