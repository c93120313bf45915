import type { Id } from '@/corekit'
import { oaUserAuthService, type UserUnit } from '@/services/oa'

/** The unit that the person has chosen to work in, as the phone keeps it. */
export const chosenUnit = (): { UnitID: string | undefined; UnitName: string | undefined } => ({
  UnitID: localStorage.getItem('UnitID') || undefined,
  UnitName: localStorage.getItem('UnitName') || undefined,
})

export function chooseUnit({ ID, Name }: UserUnit): void {
  localStorage.setItem('UnitID', String(ID))
  localStorage.setItem('UnitName', Name)
}

/** The chosen unit, else the person's first one; nothing for somebody who belongs to none. */
export const currentUnitID = async (): Promise<Id | undefined> =>
  chosenUnit().UnitID ?? (await oaUserAuthService.getUserUnits())?.[0]?.ID
