import type { Organization } from 'services/institution'
import { ApplyStatus } from 'services/status'
import type { WorkOrder } from 'services/workOrder'

const FROM_PC = 1
const CANCELLED: number = ApplyStatus.Cancel

/** Whether a company's application to offer services still counts. */
export const isLiveEnrolment = (application: WorkOrder | undefined): application is WorkOrder =>
  application !== undefined && application.Status !== CANCELLED

/** An institution that was entered without an application from this app. */
export const isFromPC = (organization: Organization | undefined) => organization?.Source === FROM_PC

/** Where a company follows its enrolment as an institution. Without an application the page shows the institution itself. */
export function enrolmentPath(application: WorkOrder | undefined, organization: Organization | undefined): string {
  const isLive = isLiveEnrolment(application)
  const shown = organization && (isFromPC(organization) || !isLive) ? `?pcadd=${organization.ID}` : ''
  return `marketOrderDetail/${isLive ? application.ID : 0}${shown}`
}
