import type { MemberCertify } from '@/services/member'

/** Who acts: a company's administrator on somebody else, or a person on the own certification. */
export enum CertifyUserType {
  Audit = 1,
  Submit = 2,
}

/** Where a write comes from. */
export enum CertifySource {
  Online = 1,
  APP = 2,
  Web = 4,
}

export enum CertifyOperation {
  Submit = '提交认证',
  Pass = '通过审核',
  Back = '退回审核',
  Unbind = '企业解绑',
  Cancel = '取消认证',
  Update = '更改认证',
}

export enum CertifyOperationValue {
  Submit = 1,
  Pass = 5,
  Back = -5,
  Unbind = 2,
  Cancel = 3,
  Update = 4,
}

/** How a certification ended: withdrawn by the applicant, or removed from the company. */
export enum CertifyCancelStatus {
  Cancel = 1,
  Remove = 2,
}

/** What the server wants to know with every write: who does what from where. */
export const operationFields = (UserType: CertifyUserType, operation: keyof typeof CertifyOperation) => ({
  UserType,
  Source: CertifySource.APP,
  Operation: CertifyOperation[operation],
  OperationValue: CertifyOperationValue[operation],
})

/** The record with what it doesn't say itself. A null says nothing. */
export function complete(record: MemberCertify, fields: Partial<MemberCertify>): MemberCertify {
  const said = Object.entries(record).filter(([name, value]) => value !== null || !(name in fields))
  return { ...fields, ...(Object.fromEntries(said) as unknown as MemberCertify) }
}
