import type { IncomingMessage } from 'node:http'
import { fail } from './route'

/** The parsed JSON, or the fields of a form by name, files among them; nothing for an empty body. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  const data = Buffer.concat(chunks)
  if (!data.length) return undefined
  const type = request.headers['content-type'] ?? ''
  try {
    if (!type.includes('form')) return JSON.parse(data.toString())
    return Object.fromEntries(await new Response(data, { headers: { 'Content-Type': type } }).formData())
  } catch {
    return fail(400, '请求格式不正确')
  }
}
