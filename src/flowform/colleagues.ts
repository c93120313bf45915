import type { Fx } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import { colleagues } from '@/session/companyStaff'
import type { Answer } from './record/record'

/** `CertifyStatus` of those whom the company has accepted. */
const ACCEPTED = 1
const EVERYBODY = 99_999_999

const staff = async (fx: Fx<object>, key?: string): Promise<MemberCertify[]> =>
  (await colleagues(fx, { PageSize: EVERYBODY, CertifyStatus: ACCEPTED, key })).Items || []

/** The people that a field can name. */
export const getAllContacts = async (fx: Fx<object>, key?: string): Promise<Answer[]> =>
  (await staff(fx, key)).map(({ Account, RealName }) => ({ ID: Account?.ID, RealName: Account?.RealName || RealName }))

/** The departments that a field can name: those in which the staff say that they work. They have no ids. */
export async function getDept(fx: Fx<object>): Promise<Answer[]> {
  const names = (await staff(fx)).map(({ PositionName }) => PositionName)
  return Array.from(new Set(names)).flatMap(DeptName => (DeptName ? [{ DeptName }] : []))
}
