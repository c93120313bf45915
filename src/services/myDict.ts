import { HttpService, resolveService, type PagedResult } from '@/corekit'

/** The server's dictionary of names and values. */
export class MyDictService extends HttpService<object> {
  constructor() {
    super('MyDict/Index')
  }

  /** Always the whole dictionary, which comes as one long page. */
  override async getAll(): Promise<object[]> {
    const answer = await this.httpGet<PagedResult<object> | undefined>('GetAll?PageSize=1000')
    return answer?.Items || []
  }
}

export const myDictService = resolveService(MyDictService)
