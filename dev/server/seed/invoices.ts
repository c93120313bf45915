/*
 * Seeds two saved invoice titles, one for company 301 and one for the person who signs in as
 * linzhixia.
 */
import type { Invoice, InvoiceTitle } from '../../../src/services/cash'
import { seedParks } from './parks'
import { seedPeople } from './people'

export type StoredInvoice = (Invoice | InvoiceTitle) & { ParkID: number }

/** Saved titles and invoices in one list: their binding tells them apart. */
export function seedInvoices() {
  const owner = seedPeople().accounts.find(({ LoginName }) => LoginName === 'linzhixia')!
  const company = seedParks().companies.find(({ ID }) => ID === 301)!
  // Shared by both titles, so the personal one too carries the park of the company. The login and
  // the company must exist, or this line throws.
  const title = { BindTableName: 'KXResource', BindTableID: owner.ID, ParkID: company.ParkID }
  const invoices: StoredInvoice[] = [
    {
      ...title,
      ID: 7001,
      InvoiceTypeID: 1,
      InvoiceType: '增值税普通发票',
      Title: company.CustomerName,
      TaxID: '91440300MA5FQY0018',
    },
    { ...title, ID: 7002, InvoiceTypeID: 3, InvoiceType: '个人普通发票', Title: owner.RealName },
  ]
  return { invoices }
}
