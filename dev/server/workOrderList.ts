/*
 * Decides which orders a person gets to see, and lists and counts them. `listOrders` narrows down
 * what `ordersFor` grants; `receivedOrders` starts from all orders and keeps those of one
 * institution that the caller acts for, and `countOrders` keeps to the caller's own. Both lists
 * end in `asItems`, which cuts out the page first, so states and pictures are looked up just for
 * the rows that are sent.
 */
import { paged } from './core/paged'
import type { Query } from './core/query'
import { type Context, requireUser } from './core/route'
import { isProvided, isReviewed } from './flow/access'
import { EVALUATION_OPEN } from './flow/applications'
import { CATALOGUES, findCatalogue } from './flow/flows'
import { providerOf } from './flow/providers'
import { asStateVM } from './flow/states'
import type { Store } from './seed'
import type { StoredWorkOrder } from './seed/workOrders'

/** One's own, and what one sees to for a company: visits, and applications to its institution. */
export const ordersFor = (ctx: Context<unknown>) => {
  const account = requireUser(ctx)
  const { store } = ctx
  return store.workOrders.filter(
    order => order.InputerID === account.ID || isReviewed(store, order, account) || isProvided(store, order, account),
  )
}

/**
 * The log and the receiver are kept in the stored record but aren't part of the order that clients
 * get.
 */
export const asOrder = ({ log: _, receiver: __, ...order }: StoredWorkOrder) => order

export const stateOf = (ctx: Context<unknown>, { FlowStateID }: StoredWorkOrder) => {
  const state = ctx.store.flowStates.find(({ ID }) => ID === FlowStateID)
  // Undefined for an order that was added without a flow.
  return state && asStateVM(ctx, state)
}

/** The visits that the plain form announces are reviewed with the others. */
const withPlainVisits = (codes: string[]) => (codes.some(code => code.startsWith('fkyy')) ? [...codes, 'fkyy'] : codes)

/** The ids of the wanted kinds; nothing where all are. */
function wantedKinds(query: Query): number[] | undefined {
  // Splitting an empty text gives one empty entry, which would turn into the id 0. Without the
  // filter a parameter that wasn't sent would count as a wish for kind 0, and the list would come
  // out empty.
  const split = (name: string) => query.text(name).split(',').filter(Boolean)
  const ids = [...split('CatalogueID'), ...split('CatalogueIDs')].map(Number)
  const codes = withPlainVisits(split('codes').map(code => code.toLowerCase()))
  if (!ids.length && !codes.length) return undefined
  // An unknown code becomes 0 and still narrows the list: where no catalogue has the code "abc",
  // asking for it gives [0], not undefined, which would mean all kinds.
  return [...ids, ...codes.map(code => findCatalogue(code)?.ID ?? 0)]
}

/**
 * An order without a catalogue gives NaN here, which equals no ID, so it isn't hidden.
 */
const isHidden = (id: unknown) => CATALOGUES.some(({ ID, isHidden }) => ID === Number(id) && isHidden)

/**
 * Times are compared as text. Equal ones are settled by the larger ID, which keeps the order fixed
 * from one page to the next.
 */
const newestFirst = (a: StoredWorkOrder, b: StoredWorkOrder) =>
  String(b.InputTime).localeCompare(String(a.InputTime)) || b.ID - a.ID

/** The newest first. Some kinds are listed only when they are asked for. */
export function listOrders(ctx: Context<unknown>) {
  const { query } = ctx
  const kinds = wantedKinds(query)
  const key = query.text('key')
  // Days may come with slashes. They are compared as text with the first ten characters of
  // InputTime, so they need the same dashes and leading zeros; both end days are included.
  const [from, to] = [query.text('InputTimeStart'), query.text('InputTimeEnd')].map(day => day.replaceAll('/', '-'))
  // A parameter that wasn't sent lets every order pass. Otherwise numbers are compared, so a
  // ParkID stored as "1" matches 1.
  const equal = (name: string, value: unknown) => [undefined, Number(value)].includes(query.number(name))
  const rows = ordersFor(ctx)
    .filter(order => {
      // The defaults keep the text methods below from failing on missing fields. An order without
      // a time drops out once a first day is given, but passes a last day.
      const { CatalogueID, InputTime = '', Subject = '', OrderNo = '' } = order
      return (
        (kinds
          ? kinds.includes(Number(CatalogueID))
          : query.text('ShowHidCatalogs') === 'true' || !isHidden(CatalogueID)) &&
        equal('InputerID', order.InputerID) &&
        equal('CustomerID', order.CustomerID) &&
        equal('ParkID', order.ParkID) &&
        equal('status', order.Status) &&
        equal('topicStatus', order.TopicStatus) &&
        (Subject.includes(key) || OrderNo.includes(key)) &&
        (!from || InputTime.slice(0, 10) >= from.slice(0, 10)) &&
        (!to || InputTime.slice(0, 10) <= to.slice(0, 10))
      )
    })
    .sort(newestFirst)
  return asItems(ctx, rows)
}

function asItems(ctx: Context<unknown>, rows: StoredWorkOrder[]) {
  const { query, store } = ctx
  const page = paged(query, rows)
  return {
    ...page,
    Items: page.Items.map(order => ({
      Order: asOrder(order),
      State: query.text('IsStateOrder') === 'true' ? stateOf(ctx, order) : undefined,
      Image: pictureOf(store, order),
    })),
  }
}

/** The applications to an institution, for those who act for it. */
export function receivedOrders(ctx: Context<unknown>) {
  const { query, store } = ctx
  const id = query.number('InstitutionID')
  // Kinds narrow this list only when they are named; hidden ones aren't left out as they are in
  // `listOrders`.
  const kinds = wantedKinds(query)
  const account = requireUser(ctx)
  const rows = store.workOrders
    .filter(
      order =>
        providerOf(store, order)?.ID === id &&
        isProvided(store, order, account) &&
        (!kinds || kinds.includes(Number(order.CatalogueID))) &&
        [undefined, order.Status].includes(query.number('status')) &&
        (order.Subject ?? '').includes(query.text('key')),
    )
    .sort(newestFirst)
  return asItems(ctx, rows)
}

/**
 * A picture may hang on the order or on its flow state. The first match in the store's order is
 * taken, and an empty text stands for none. Ext has to be in lower case and without a dot.
 */
const pictureOf = ({ files }: Store, { ID, FlowStateID }: StoredWorkOrder) =>
  files.find(({ BindTableName, BindTableID, Ext }) => {
    const isOwn =
      (BindTableName === 'KXServiceOrder' && BindTableID === String(ID)) ||
      (BindTableName === 'KXFlowState' && BindTableID === String(FlowStateID))
    return isOwn && /^(svg|png|jpe?g|webp|gif)$/.test(Ext)
  })?.Url ?? ''

export function countOrders(ctx: Context<unknown>) {
  const { ID } = requireUser(ctx)
  const park = ctx.query.number('ParkID')
  // The park has to be named: compared with undefined no order matches, and all counts are 0.
  // `listOrders` takes all parks in that case.
  const orders = ctx.store.workOrders.filter(
    ({ InputerID, ParkID, CatalogueID }) => InputerID === ID && Number(ParkID) === park && !isHidden(CatalogueID),
  )
  // These four counts exclude each other, but 待评论 goes by TopicStatus, so an order may be counted
  // there and under its status too.
  const of = (status: number) => orders.filter(({ Status }) => Status === status).length
  return {
    待确认: of(0),
    处理中: of(1),
    已完成: of(5),
    待评论: orders.filter(({ TopicStatus }) => TopicStatus === EVALUATION_OPEN).length,
    已退回: of(-1),
  }
}
