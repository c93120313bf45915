import { remember } from '@/corekit'

/** The person's company in the current park, as the phone keeps it for the forms that the server defines. */
export const storedCompany = (): { companyID: string; companyName: string } => ({
  companyID: localStorage.getItem('CompanyID') ?? '',
  companyName: localStorage.getItem('CompanyName') ?? '',
})

export function storeCompany(CompanyID: number | '', CompanyName: string): void {
  remember('CompanyID', String(CompanyID))
  remember('CompanyName', CompanyName)
}
