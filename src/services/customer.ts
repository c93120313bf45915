/*
 * Reads companies of the register, either a page of them through `GetSimple` or a single one by
 * id. Both go through the one shared instance exported below.
 */
import { HttpService, resolveService, type Id, type PagedResult, type PageRequest } from '@/corekit'

/** A company of the park's register. */
export interface Customer {
  ID: number
  CustomerName: string
}

export class CustomerService extends HttpService<Customer> {
  constructor() {
    super('Customer/Index')
  }

  getCustomers(query: PageRequest): Promise<PagedResult<Customer>> {
    return this.httpPage('GetSimple', query)
  }

  getCompanyInfo(id: Id): Promise<Customer> {
    return this.get(id)
  }
}

export const customerService = resolveService(CustomerService)
