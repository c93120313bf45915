import type { LookUp } from './attempt'

type Plain = string | number | boolean | null | undefined
export type ParamValue = Plain | readonly Plain[]

export interface RequestOptions {
  /** Goes out without a token, even if there is one: the sign-in requests. */
  allowAnonymous?: boolean
  /** Whether the request writes, where its verb misleads. */
  write?: boolean
  /** Name of the members that go back to the server as they came, so with their nulls; true for the whole answer. */
  verbatim?: string | true
  /** Of a write that the server would carry out twice. */
  lookUp?: LookUp<unknown>
  /** Of a write that does no harm when it comes twice: it is sent until the network answers, or has failed after a while. */
  isRepeatable?: boolean
}

/** The parameters of one request: query text for a GET, the plain object as the body of a POST. */
export class RequestParams {
  readonly query: string

  constructor(
    private readonly params: object,
    readonly options: RequestOptions,
  ) {
    this.query = Object.entries(params)
      .flatMap(([key, value]: [string, ParamValue]) => [value].flat().map(single => [key, single] as const))
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
      .join('&')
  }

  toJSON(): object {
    return this.params
  }
}

/** Keys go out as written and in order; only what is absent is left out, so empty texts, false and 0 are sent. */
export function resolveRequestParams<T extends { [K in keyof T]: ParamValue }>(
  params: T,
  options: RequestOptions = {},
): RequestParams {
  return new RequestParams(params, options)
}
