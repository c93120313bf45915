export const NO_ANSWER = '网络连接失败，请稍后重试'

interface Failure {
  /** Status of the answer; absent when no answer of the server came. */
  status?: number
  /** Whether the failed request was a write. */
  write?: boolean
  /** Whether the request asked for no message of the layer (`ignoreNetError`). */
  silent?: boolean
}

/** The rejection of every failed request. It holds neither address nor body: both may carry secrets. */
export class ServiceError extends Error {
  override readonly name = 'ServiceError'
  readonly status: number | undefined
  readonly write: boolean
  readonly silent: boolean

  constructor(
    /** Can always be shown. */
    readonly errmsg: string,
    { status, write = false, silent = false }: Failure = {},
  ) {
    super(errmsg)
    this.status = status
    this.write = write
    this.silent = silent
  }
}

/** What a person has asked for isn't done, as the app itself knows: before anything is sent, or from an answer that says no. */
export class Refusal extends ServiceError {
  constructor(errmsg: string) {
    super(errmsg, { write: true })
  }
}
