/*
 * Reads flow catalogues, states, waiting tasks and logs from `WorkFlow/Index`, posts recoveries
 * there, and gets serial numbers from `WorkFlow/FlowNumber`. States and waiting tasks come in
 * pages of `StateVM`, the shape in which stateFlow.ts opens a single state.
 */
import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { StateVM } from './stateFlow'

export interface FlowCatalogue {
  ID: number
  CatalogueName: string
}

export interface SerialNumberRequest {
  FlowNumberCode: string
  /** JSON of the form. */
  FormData: string
  FlowID: Id
  TaskCurUserID: Id
}

export class WorkFlowService extends HttpService {
  constructor() {
    // `DataSource` is named verbatim here as in stateFlow.ts, where a form's data source goes back
    // as the form delivered it.
    super('WorkFlow/Index', { verbatim: 'DataSource' })
  }

  getFlowCatalogues(query: { UnitID: Id | null }): Promise<FlowCatalogue[]> {
    return this.httpGet('GetFlowCatalogues', resolveRequestParams(query))
  }

  getStates(query: PageRequest): Promise<PagedResult<StateVM>> {
    return this.httpPage('GetStates', query)
  }

  getMyWaitTasks(query: PageRequest): Promise<PagedResult<StateVM>> {
    return this.httpPage('GetMyWaitTasks', query)
  }

  /**
   * The id is put into the query string by hand, so it has to be encoded here.
   */
  getTaskLogs(stateID: Id): Promise<unknown> {
    return this.httpGet(`GetTaskLogs?stateID=${encodeURIComponent(stateID)}`)
  }

  /** Whether the person may take a state back. */
  isCanRecover(id: Id): Promise<boolean> {
    return this.httpGet(this.resolveUrl('IsCanRecover', id))
  }

  recoverState(body: object): Promise<unknown> {
    return this.httpPost('RecoverState', body)
  }

  recoverNode(body: object): Promise<unknown> {
    return this.httpPost('RecoverNode', body)
  }

  getCataloguesWithFlow(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetCataloguesWithFlow', resolveRequestParams(query))
  }
}

export class WorkFlowFlowNumberService extends HttpService {
  constructor() {
    super('WorkFlow/FlowNumber')
  }

  /**
   * Declared a read by `write: false` although it is a POST; the form's JSON travels in the body,
   * as with `getStateRoutes`.
   */
  getSerialNumber(body: SerialNumberRequest): Promise<string> {
    return this.httpPost('GetSerialNumber', body, { write: false })
  }
}

export const workFlowService = resolveService(WorkFlowService)
export const workFlowFlowNumberService = resolveService(WorkFlowFlowNumberService)
