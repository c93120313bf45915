import type { Fx, Id } from '@/corekit'
import { oaUserAuthService, type UserUnit } from '@/services/oa'
import { ownCompany } from './companyStaff'
import { ownMember } from './member.model'

/** The unit that the person has chosen to work in, as the phone keeps it. */
export const chosenUnit = (): { UnitID: string | undefined; UnitName: string | undefined } => ({
  UnitID: localStorage.getItem('UnitID') || undefined,
  UnitName: localStorage.getItem('UnitName') || undefined,
})

export function chooseUnit({ ID, Name }: UserUnit): void {
  localStorage.setItem('UnitID', String(ID))
  localStorage.setItem('UnitName', Name)
}

/** The units to which the person belongs: the companies, that of the current park first. */
export async function ownUnits(fx: Fx<object>): Promise<UserUnit[]> {
  const [units, member] = await Promise.all([oaUserAuthService.getUserUnits(), ownMember(fx)])
  const rank = ({ ID }: UserUnit) => Number(ID === ownCompany(member))
  return [...(units ?? [])].sort((a, b) => rank(b) - rank(a))
}

/** The chosen unit, else the person's first one; nothing for somebody who belongs to none. */
export const currentUnitID = async (fx: Fx<object>): Promise<Id | undefined> =>
  chosenUnit().UnitID ?? (await ownUnits(fx))[0]?.ID
