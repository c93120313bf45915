import type { IncomingMessage, ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'

const COMPRESSIBLE = /text|json|javascript|svg/

/** Sends a whole answer, compressed like a real server's. */
export function send(
  request: IncomingMessage,
  response: ServerResponse,
  status: number,
  type: string,
  content: string | Uint8Array,
  headers: Record<string, string> = {},
) {
  let data = Buffer.from(content as Uint8Array)
  if (data.length > 1000 && COMPRESSIBLE.test(type) && /\bgzip\b/.test(String(request.headers['accept-encoding']))) {
    data = gzipSync(data)
    response.setHeader('Content-Encoding', 'gzip')
  }
  response.writeHead(status, {
    'Content-Type': type,
    'Content-Length': data.length,
    Vary: 'Accept-Encoding',
    ...headers,
  })
  response.end(request.method === 'HEAD' ? undefined : data)
}

/** JSON as the park's server writes it: null wherever there is no value, an empty text or an empty list. */
export const toJson = (answer: unknown): string | undefined =>
  answer === undefined
    ? undefined
    : JSON.stringify(answer, function (this: unknown, _name, value: unknown) {
        return isEmpty(value) && !Array.isArray(this) ? null : value
      })

const isEmpty = (value: unknown) => value === undefined || value === '' || (Array.isArray(value) && !value.length)

/**
 * Gives each record the members that others of its kind have, so that answers name them also where they hold nothing.
 * Records are of one kind if they stand in one list, or under one name in records of one kind.
 */
export function completeRecords(values: readonly unknown[]): void {
  const records = values.flat().filter(isRecord)
  for (const name of new Set(records.flatMap(Object.keys))) {
    for (const record of records) if (!(name in record)) record[name] = undefined
    completeRecords(records.map(record => record[name]))
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype
