import { HttpService, resolveRequestParams, resolveService } from '@/corekit'

export class WechatMPJsApiService extends HttpService {
  constructor() {
    super('WechatMP/JsApi')
  }

  /** What the messenger's web SDK takes as its configuration, for a page address without its "#" part. */
  getConfig(query: { url: string }): Promise<object> {
    return this.httpGet('GetConfig', resolveRequestParams(query))
  }
}

export const wechatMPJsApiService = resolveService(WechatMPJsApiService)
