import { HttpService, resolveRequestParams, type PageRequest } from '@/corekit'

/** Some servers read an encoded slash as one, so the check of the path must see it. */
const withPlainSlashes = (path: string) => path.replace(/%(2f|5c)/gi, '/')

/**
 * Reads what a control of a form names. It is made for each request, with the path of a controller that comes from the
 * form: one that would lead away from its place below the server root is refused.
 */
export class CustomService extends HttpService {
  constructor(basePath: string) {
    super(withPlainSlashes(basePath))
  }

  /** Gives a list, or a record with `Items`. */
  getCustom(action: string, params?: PageRequest): Promise<unknown> {
    const query = params && resolveRequestParams({ ...params, ignoreNetError: true })
    return this.httpGet(withPlainSlashes(action), query)
  }
}
