/**
 * Carries an HTTP status and a message out of nested calls.
 */
export class Failure extends Error {
  constructor(
    readonly status: number,
    readonly errmsg: string,
  ) {
    super(errmsg)
  }
}

export function fail(status: number, errmsg: string): never {
  throw new Failure(status, errmsg)
}
