/*
 * Works out in which roles the asking person meets an application, and from that which states they
 * may open and which routes they may take. Company and institution rights both come down to a
 * valid certification with a suitable permission. findState refuses whoever has no role at all,
 * while routesFor narrows the routes of the present node to those roles. Roles are worked out anew
 * from the store on each request, so a changed certification counts at once.
 */
import { type Context, fail } from '../core/route'
import type { Store } from '../seed'
import type { StoredState } from '../seed/flowStates'
import type { Account } from '../seed/people'
import type { StoredWorkOrder } from '../seed/workOrders'
import { routesFrom } from './applications'
import type { ServerRoute, Taker } from './definition'
import { CATALOGUES } from './flows'
import { providerOf } from './providers'

/**
 * One of these permission IDs is enough; a certification that has neither gives no right to act.
 */
const REVIEWERS = [1, 3]

/** Administrators and business administrators act for their company. */
export const actsFor = ({ certifications }: Store, account: Account | undefined, companyID: unknown) =>
  certifications.some(
    ({ MemberID, CompanyID, IsValid, Permission }) =>
      MemberID === account?.MemberID &&
      CompanyID === Number(companyID) &&
      IsValid &&
      Permission.some(({ ID }) => REVIEWERS.includes(ID)),
  )

/**
 * The order's CatalogueID is converted before comparing, so it may be a string. The prefix covers
 * FKYY, FKYY_fk and FKYY_sfz.
 */
const isVisit = ({ CatalogueID }: StoredWorkOrder) =>
  CATALOGUES.some(({ ID, CatalogCode }) => ID === Number(CatalogueID) && CatalogCode.startsWith('FKYY'))

export const isReviewed = (store: Store, order: StoredWorkOrder, account: Account | undefined) =>
  isVisit(order) && actsFor(store, account, order.CustomerID)

export const visitsWaiting = ({ workOrders }: Store, companyID: number | undefined) =>
  workOrders.filter(order => isVisit(order) && Number(order.CustomerID) === companyID && order.Status === 0).length

export const applicationsWaiting = (store: Store, institutionID: number | undefined) =>
  store.workOrders.filter(order => order.Status === 0 && providerOf(store, order)?.ID === institutionID).length

/** Whether somebody belongs to the institution that an application is for. */
export const isProvided = (store: Store, order: StoredWorkOrder, account: Account | undefined) =>
  actsFor(store, account, providerOf(store, order)?.CustomerID)

/** As whom the asking person may act on a state. What was begun without signing in is closed once it is sent. */
function rolesOf({ store, account }: Context<unknown>, state: StoredState): Taker[] {
  const order = store.workOrders.find(({ FlowStateID }) => FlowStateID === state.ID)
  const isOwn = state.InputerID === undefined ? !order : state.InputerID === account?.ID
  // Somebody can have several roles at once. 'staff' is never among them, so routes for the staff
  // don't pass `isFor`.
  return [
    ...(isOwn ? (['applicant'] as const) : []),
    ...(order && isReviewed(store, order, account) ? (['company'] as const) : []),
    ...(order && isProvided(store, order, account) ? (['provider'] as const) : []),
  ]
}

/**
 * An unknown ID, or one that is no number, ends in 404; a known state without a role for the asker
 * ends in 403.
 */
export function findState(ctx: Context<unknown>, id: unknown): StoredState {
  const state = ctx.store.flowStates.find(({ ID }) => ID === Number(id)) ?? fail(404, '申请不存在')
  return rolesOf(ctx, state).length ? state : fail(403, '没有权限')
}

export function isFor(ctx: Context<unknown>, state: StoredState) {
  // The roles are found once, and the returned test then uses them for each route.
  const roles = rolesOf(ctx, state)
  return ({ taker }: ServerRoute) => roles.includes(taker)
}

/** The routes that the asking person may take from where a state stands. */
export const routesFor = (ctx: Context<unknown>, state: StoredState) => routesFrom(state).filter(isFor(ctx, state))
