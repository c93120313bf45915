import { HttpService, resolveService, type Id } from '@/corekit'

/** What somebody shared or asked about, for the operator's statistics. */
export interface ShareEntry {
  bindTableID: Id
  bindTableName: string
  ViewName?: string
  ViewCode: string
}

/** Statistics that no user asked for, so their failures stay silent. */
export class OperationOperationService extends HttpService {
  constructor() {
    super('Operation/Operation', { write: false })
  }

  share(body: ShareEntry): Promise<unknown> {
    return this.httpPost('Share', body)
  }

  addAnalysis(body: ShareEntry): Promise<unknown> {
    return this.httpPost('AddAnalysis', body)
  }
}

export const operationOperationService = resolveService(OperationOperationService)
