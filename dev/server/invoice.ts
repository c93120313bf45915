/*
 * Keeps two kinds of rows in one array, told apart by `BindTableName`: titles, bound to an
 * account, and invoices, bound to a resource order. The exported functions create an order's
 * invoice and move its state, while the routes let people manage their titles and read both kinds.
 * Reading, changing and deleting go through `ownInvoices`, which decides what a person can reach.
 */
import type { Invoice, InvoiceTitle } from '../../src/services/cash'
import { paged } from './core/paged'
import { type Context, del, fail, get, post, put, requireUser } from './core/route'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { StoredInvoice } from './seed/invoices'
import type { StoredOrder } from './seed/records'
import { newID } from './seed/session'

const TITLE = 'KXResource'
const ORDER = 'KXResourceOrder'
const STATES: Record<number, string> = { 0: '预登记', 1: '待开票', [-1]: '已取消' }

/** An invoice is made out to a copy of its title, so that later changes don't reach it. */
export function registerInvoice(store: Store, order: StoredOrder, titleID: number) {
  const title = store.invoices.find(({ ID, BindTableName }) => ID === titleID && BindTableName === TITLE)
  // The title's fields are spread first, so that the new ID, the binding to the order and the
  // state replace its own. If no title is found, the spread adds nothing and the invoice is stored
  // without one.
  store.invoices.push({
    ...title,
    ID: newID(store),
    BindTableName: ORDER,
    BindTableID: order.ID,
    ParkID: order.ParkID,
    Subject: `${order.ResourceName}预订`,
    TotalAmount: order.TotalAmount,
    InputTime: now(),
    ...state(0),
  })
}

/**
 * Fixes the status first and takes the store and order later. `state` is declared further down,
 * which works because it is read only when the inner function runs, after the module has loaded.
 */
const moveInvoice =
  (statusID: number) =>
  ({ invoices }: Store, order: StoredOrder) => {
    const isOfOrder = ({ BindTableName, BindTableID }: StoredInvoice) =>
      BindTableName === ORDER && BindTableID === order.ID
    // An order without an invoice is normal: the state then goes into a throwaway object and
    // nothing changes.
    Object.assign(invoices.find(isOfOrder) ?? {}, state(statusID))
  }

/** Paid orders wait for their invoice. */
export const awaitInvoice = moveInvoice(1)
export const cancelInvoice = moveInvoice(-1)

const state = (InvoiceStatusID: number) => ({ InvoiceStatusID, InvoiceStatus: STATES[InvoiceStatusID] })

/** The titles and invoices that the asking person may see. */
function ownInvoices(ctx: Context<unknown>): StoredInvoice[] {
  const { ID } = requireUser(ctx)
  const { invoices, orders } = ctx.store
  // A title is bound directly to the account's ID; an invoice is reached through an order that the
  // person has placed.
  const isOwn = ({ BindTableName, BindTableID }: StoredInvoice) =>
    BindTableName === TITLE
      ? BindTableID === ID
      : orders.some(order => order.ID === BindTableID && order.InputerID === ID)
  return invoices.filter(isOwn)
}

function listed(ctx: Context<unknown>) {
  const { query } = ctx
  // Each query value is paired with the field it is compared with, as text. An empty value skips
  // its pair, but '0' is a non-empty string and so does filter for status 0.
  const wanted: [value: string, read: (row: StoredInvoice) => unknown][] = [
    [query.text('BindTableName'), row => row.BindTableName],
    [query.text('BindTableID'), row => row.BindTableID],
    [query.text('ParkID'), row => row.ParkID],
    [query.text('InvoiceType'), row => row.InvoiceTypeID],
    [query.text('InvoiceStatus'), row => (row as Invoice).InvoiceStatusID],
  ]
  const rows = ownInvoices(ctx)
    .filter(row => wanted.every(([value, read]) => !value || String(read(row)) === value))
    .filter(({ Title = '' }) => Title.includes(query.text('key')))
  return paged(query, rows.reverse())
}

const find = (ctx: Context<unknown>) =>
  ownInvoices(ctx).find(({ ID }) => String(ID) === ctx.id) ?? fail(404, '该发票抬头不存在')

/** What somebody writes is a title of their own. */
function read(ctx: Context<Partial<InvoiceTitle>>) {
  const { body } = ctx
  if (!body.Title || !body.InvoiceTypeID) fail(400, '请填写发票抬头')
  // The binding follows the body, so a table or owner sent by the client is replaced.
  return { ...body, BindTableName: TITLE, BindTableID: requireUser(ctx).ID, ParkID: Number(body.ParkID) }
}

export const invoiceRoutes = [
  get('Cash/Invoice/GetPaged', listed),
  get('Cash/Invoice/Get/:id', find),
  post<Partial<InvoiceTitle>>('Cash/Invoice/Post', ctx => {
    const title = { ...read(ctx), ID: newID(ctx.store) }
    ctx.store.invoices.push(title)
    return title
  }),
  put<Partial<InvoiceTitle>>('Cash/Invoice/Put/:id', ctx => {
    const title = find(ctx)
    // The ID is put back last, since the body may carry another one.
    return Object.assign(title, read(ctx), { ID: title.ID })
  }),
  del('Cash/Invoice/Delete/:id', ctx => {
    const title = find(ctx)
    ctx.store.invoices = ctx.store.invoices.filter(entry => entry !== title)
    return true
  }),
]
