import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'

/** Somebody who has registered for an activity ("STDActivity") or joined a circle ("STDCircle"). */
export interface Contact {
  ID: number
  InputerID?: number
  /** Signed in at the activity. */
  IsDefault?: boolean
  CompanyName?: string
  ContactName?: string
  Mobile?: string
  Email?: string
  Remarks?: string
}

export class ContactService extends HttpService<Contact> {
  constructor() {
    super('Contact/Index')
  }

  getContactWithImg(query: PageRequest): Promise<PagedResult<Contact>> {
    return this.httpPage('GetContact', query)
  }

  /** In groups: the first entry of the first one is the account's own registration. */
  getContactsData(query: {
    accountID: Id
    bindTableName: string
    bindTableIDs: Id
  }): Promise<PagedResult<{ g?: Contact[] }>> {
    return this.httpGet('GetContacts', resolveRequestParams(query))
  }

  getContacts(): Promise<unknown> {
    return this.httpGet('GetContacts')
  }

  putContactsData(id: Id, body: Partial<Contact>): Promise<unknown> {
    return this.put(id, body)
  }
}

export const contactService = resolveService(ContactService)
