import { getToken } from '@/corekit'
import { memberService, type MemberCertify } from '@/services/member'
import { companyStaff } from '@/session/companyStaff'
import { validCertifies } from '@/session/currentCertify'
import type { Answer } from './record/record'

/** `CertifyStatus` of those whom the company has accepted. */
const ACCEPTED = 1
const EVERYBODY = 99_999_999

/** The staff of the person's company in the current park. */
async function staff(key?: string): Promise<MemberCertify[]> {
  const accountID = getToken()?.uid
  const [own] = accountID ? validCertifies(await memberService.get(accountID)) : []
  const query = { PageSize: EVERYBODY, CertifyStatus: ACCEPTED, key }
  return (await companyStaff(own?.CompanyID, query)).Items || []
}

/** The people that a field can name. */
export const getAllContacts = async (key?: string): Promise<Answer[]> =>
  (await staff(key)).map(({ Account, RealName }) => ({ ID: Account?.ID, RealName: Account?.RealName || RealName }))

/** The departments that a field can name: those in which the staff say that they work. They have no ids. */
export async function getDept(): Promise<Answer[]> {
  const names = (await staff()).map(({ PositionName }) => PositionName)
  return Array.from(new Set(names)).flatMap(DeptName => (DeptName ? [{ DeptName }] : []))
}
