/*
 * Builds the list of entries from two inputs: the certification gives the role and the company,
 * the standing gives the enrolment, the institution and the unread counts. Entries are added in
 * the order in which they are returned, so moving a push moves the entry.
 */
import type { IconName } from '@/components/icon/names'
import type { IconColor } from '@/components/icon/readIcon'
import type { MemberCertify } from '@/services/member'
import { CompanyRole, hasRole } from '@/session/companyRole'
import { enrolmentPath, isLiveEnrolment, ownInstitutionID } from '@/session/enrolment'
import type { Standing } from '@/session/myCertify.model'

interface RoleEntry {
  label: string
  icon: IconName
  color: IconColor
  path: string
  /** How much waits there. */
  unread?: number
}

/** What an administrator of a company finds in the personal centre. */
export function roleEntries(certification: MemberCertify, standing: Readonly<Standing>): RoleEntry[] {
  const { applyDetailData: application, institution, myRoleFuncUnread: unread } = standing
  const isAdmin = hasRole(certification, CompanyRole.ADMIN)
  const organization = institution?.Organization
  const institutionID = ownInstitutionID(certification, standing)
  const entries: (RoleEntry | false)[] = [
    isAdmin && { label: '员工管理', icon: 'myicon5', color: 1, path: 'staffmanager', unread: unread?.YGGL },
    {
      label: '访客审核',
      icon: 'myicon6',
      color: 3,
      path: `visitor/${certification.CompanyID}`,
      unread: unread?.FKYY,
    },
  ]
  // Both paths carry this ID, so without one neither entry is added.
  if (institutionID) {
    const path = `marketserviceapply/0/0?code=fuwsl,fuwcp&institutionID=${institutionID}`
    entries.push(
      { label: '服务受理', icon: 'myicon3', color: 2, path, unread: unread?.FWSL },
      { label: '产品发布', icon: 'myicon4', color: 7, path: `serviceProductList/${institutionID}` },
    )
  }
  entries.push(
    { label: '通讯录', icon: 'tongxunlu1', color: 2, path: 'contact' },
    { label: '入驻项目', icon: 'myicon8', color: 1, path: 'create/ruzsq' },
  )
  // Either is enough: an institution without any application still gets the entry, while a
  // cancelled application without an institution doesn't.
  if (isLiveEnrolment(application) || institution) {
    const path = enrolmentPath(application, organization)
    entries.push({ label: '服务入驻', icon: 'myicon7', color: 3, path })
  }
  // Takes out the false that stands in the first place when the person isn't an administrator.
  return entries.filter(entry => entry !== false)
}
