import { remember } from '@/corekit'
import type { Member } from '@/services/member'

/** Notes for the pages that don't read the member whether the person is certified and administers a company. */
export function storeCertifyFlags(member: Partial<Member> | undefined): void {
  const first = member?.Certify?.[0]
  const isCertified = first?.IsValid === true
  store('IsCertify', isCertified)
  store('IsAdmin', isCertified && first.PermissionNames === '企业管理员')
}

function store(key: string, isSet: boolean): void {
  if (isSet) remember(key, '1')
  else localStorage.removeItem(key)
}
