/*
 * Holds the name and the two dialogs that the staff list and the detail page share; the caller
 * passes in what happens after the choice.
 */
import { actionSheet, alert } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import { companyRoleNames } from '@/session/certification'
import { CompanyRole } from '@/session/companyRole'

/** The roles that an administrator gives. */
const ROLES = [CompanyRole.ADMIN, CompanyRole.COMPANY_STAFF]

export const staffName = ({ RealName, Account }: MemberCertify): string => RealName || Account?.RealName || ''

export function confirmUnbind(name: string, unbind: () => unknown): void {
  alert('操作提示', `解绑后，【${name}】将无法使用企业服务，确定继续解绑吗？`, [
    { text: '取消' },
    { text: '确认', onPress: unbind },
  ])
}

export function chooseRole(onChoose: (role: CompanyRole) => unknown): void {
  actionSheet({
    message: '请选择角色权限',
    options: ROLES.map(role => companyRoleNames[role] ?? ''),
    // The index counts in ROLES, from which the options were made in the same order. An index
    // without a role does nothing.
    onChoose: index => {
      const role = ROLES[index]
      return role && onChoose(role)
    },
  })
}
