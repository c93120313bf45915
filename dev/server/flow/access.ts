import { type Context, fail } from '../core/route'
import type { Store } from '../seed'
import type { StoredState } from '../seed/flowStates'
import type { Account } from '../seed/people'
import type { StoredWorkOrder } from '../seed/workOrders'
import { routesFrom } from './applications'
import type { ServerRoute, Taker } from './definition'
import { CATALOGUES } from './flows'

const REVIEWERS = [1, 3]

/** Administrators and business administrators decide who visits their company. */
const reviewsFor = ({ certifications }: Store, account: Account | undefined, companyID: unknown) =>
  certifications.some(
    ({ MemberID, CompanyID, IsValid, Permission }) =>
      MemberID === account?.MemberID &&
      CompanyID === Number(companyID) &&
      IsValid &&
      Permission.some(({ ID }) => REVIEWERS.includes(ID)),
  )

const isVisit = ({ CatalogueID }: StoredWorkOrder) =>
  CATALOGUES.some(({ ID, CatalogCode }) => ID === Number(CatalogueID) && CatalogCode.startsWith('FKYY'))

export const isReviewed = (store: Store, order: StoredWorkOrder, account: Account | undefined) =>
  isVisit(order) && reviewsFor(store, account, order.CustomerID)

export const visitsWaiting = ({ workOrders }: Store, companyID: number | undefined) =>
  workOrders.filter(order => isVisit(order) && Number(order.CustomerID) === companyID && order.Status === 0).length

/** As whom the asking person may act on a state. What was begun without signing in is closed once it is sent. */
function rolesOf({ store, account }: Context<unknown>, state: StoredState): Taker[] {
  const order = store.workOrders.find(({ FlowStateID }) => FlowStateID === state.ID)
  const isOwn = state.InputerID === undefined ? !order : state.InputerID === account?.ID
  return [
    ...(isOwn ? (['applicant'] as const) : []),
    ...(order && isReviewed(store, order, account) ? (['company'] as const) : []),
  ]
}

export function findState(ctx: Context<unknown>, id: unknown): StoredState {
  const state = ctx.store.flowStates.find(({ ID }) => ID === Number(id)) ?? fail(404, '申请不存在')
  return rolesOf(ctx, state).length ? state : fail(403, '没有权限')
}

export function isFor(ctx: Context<unknown>, state: StoredState) {
  const roles = rolesOf(ctx, state)
  return ({ taker }: ServerRoute) => roles.includes(taker)
}

/** The routes that the asking person may take from where a state stands. */
export const routesFor = (ctx: Context<unknown>, state: StoredState) => routesFrom(state).filter(isFor(ctx, state))
