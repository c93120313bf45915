/*
 * Reads one company by its id. The answer may be undefined, and `Company` may be missing within
 * it, so callers have to check both levels.
 */
import { HttpService, resolveService, type Id } from '@/corekit'

export interface CompanyInfo {
  CustomerName?: string
  Company?: {
    RegistDate?: string
    RegisteredAddress?: string
    IndustryCategory?: string
  }
}

export class CompanyCompanyIndexService extends HttpService<CompanyInfo> {
  constructor() {
    super('Company/CompanyIndex')
  }

  getCompanyInfo(id: Id): Promise<CompanyInfo | undefined> {
    return this.get(id)
  }
}

export const companyCompanyIndexService = resolveService(CompanyCompanyIndexService)
