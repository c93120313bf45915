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
