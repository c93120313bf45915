// @vitest-environment node
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { CLIENT, OAUTH_PATH, startParkServer } from './index'

/**
 * One server is started for the whole run and shared by the tests, so what one test leaves in the
 * store would reach the next. The reset before each test prevents that, and the tests therefore
 * don't depend on their order.
 */
let server: Awaited<ReturnType<typeof startParkServer>>
// With void the hook resolves to undefined and not to the server, since Vitest gives a meaning to
// what this hook returns: a function would be run as its cleanup.
beforeAll(async () => void (server = await startParkServer()))
beforeEach(() => server.park.reset())
afterAll(() => server.close())

interface Options {
  method?: string
  token?: string
  body?: unknown
}

/**
 * An error status comes back as an ordinary result, so that tests can compare it. The promise
 * rejects when the connection breaks or when a body that isn't empty is no JSON.
 */
async function call(path: string, { method = 'GET', token, body }: Options = {}) {
  // The path is appended without a separator. FormData is passed on untouched, because fetch must
  // set the multipart boundary itself; other bodies are sent as JSON text.
  const response = await fetch(server.url + path, {
    method,
    headers: token ? { Authorization: `Bearer ${token}` } : {},
    body: body === undefined || body instanceof FormData ? body : JSON.stringify(body),
  })
  // Read as text first, since response.json() would throw on an empty body. An empty answer
  // becomes undefined, which the upload test expects after its first piece.
  const text = await response.text()
  return { status: response.status, answer: text ? JSON.parse(text) : undefined }
}

const client = { client_id: CLIENT.id, client_secret: CLIENT.secret }
const requestToken = (grant: object) =>
  call(`${OAUTH_PATH}/access_token`, { method: 'POST', body: { ...client, ...grant } })
const bySms = (action: string, query: Record<string, string>) =>
  call(`${OAUTH_PATH}/${action}?${new URLSearchParams({ ...client, ...query })}`)
/**
 * Takes the first four digits in a row of the latest message, or an empty string if there is no
 * message or no such run.
 */
const lastCode = () => /\d{4}/.exec(server.park.store.sms.at(-1)?.text ?? '')?.[0] ?? ''

async function signIn(username = 'linzhixia', password = 'qingyu2026') {
  const { answer } = await requestToken({ grant_type: 'password', username, password })
  return answer.access_token as string
}

test('a code signs in once, and a new number gets an account', async () => {
  const username = '13912345678'
  const enter = (code: string) => bySms('access_token', { grant_type: 'authorization_mobile', username, code })
  await bySms('authorize', { response_type: 'mobile', username })
  const code = lastCode()
  // Adding one modulo 10000 gives a code that surely differs and still has four digits: 0041
  // becomes 0042, and 9999 becomes 0000 through the padding.
  const wrong = String((Number(code) + 1) % 10_000).padStart(4, '0')
  expect(await enter(wrong)).toEqual({ status: 400, answer: { errmsg: '验证码错误' } })

  // The wrong attempt above must not have used up the code, or this sign-in would fail.
  const { answer } = await enter(code)
  const user = await call('Authorization/Index/GetCurrentUser', { token: answer.access_token })
  expect(user.answer).toMatchObject({ ID: answer.uid, Mobile: username })
  expect((await call(`Member/Index/Get/${answer.uid}`, { token: answer.access_token })).answer.Certify).toBeNull()
  expect((await enter(code)).status).toBe(400)

  await bySms('authorize', { response_type: 'mobile', username })
  // Expiry is moved into the past instead of waiting for it. The index relies on the code just
  // sent standing first in the list.
  server.park.store.codes[0]!.expires = 0
  expect((await enter(lastCode())).answer.errmsg).toContain('过期')
})

test('an expired token is renewed, each refresh token once', async () => {
  const first = (await requestToken({ grant_type: 'password', username: '13800138000', password: 'qingyu2026' })).answer
  await call('__dev/expireTokens', { method: 'POST' })
  // The expired token itself is refused here: the last test gets 200 from the same path without a
  // token.
  expect((await call('Park/Index/GetPaged', { token: first.access_token })).status).toBe(401)

  // Both calls send the refresh token of the first answer, so the second call repeats one that is
  // already spent.
  const renew = () => requestToken({ grant_type: 'refresh_token', refresh_token: first.refresh_token })
  const second = (await renew()).answer
  expect((await call('Authorization/Index/GetCurrentUser', { token: second.access_token })).answer.ID).toBe(1001)
  expect((await renew()).status).toBe(400)
})

test('a social account is bound to one person', async () => {
  // The code is the same in each exchange and has to lead to the same openid. Only the uid
  // changes: missing before the binding, 1001 after it.
  const exchange = async () =>
    (
      await call('QQ/Index/access_token', {
        method: 'POST',
        body: { ...client, grant_type: 'token', code: 'somebody' },
      })
    ).answer
  const { openid, uid } = await exchange()
  expect(uid).toBeUndefined()
  const bind = async (token: string) =>
    (await call(`QQ/Index/Bind?openID=${encodeURIComponent(openid)}`, { method: 'POST', token })).answer
  const token = await signIn()
  expect(await bind(token)).toBe(true)
  // A second person is turned down with the answer false, not with an error, and the exchange
  // below still leads to the first.
  expect(await bind(await signIn('zhouyuan'))).toBe(false)
  expect((await exchange()).uid).toBe(1001)
  expect((await call('Authorization/Index/AccountAccess', { token })).answer).toEqual([
    { OpenPlatformCode: 'QQ', OpenID: openid },
  ])
})

test('a file in pieces belongs to its record once that is saved', async () => {
  const token = await signIn()
  // Pieces count from 0, and size is that of the whole file: 6 bytes of 'hello ' and 5 of 'world'
  // make 11. The blob has a name of its own, so the expected FileName must come from the name
  // field.
  const upload = (chunk: number, piece: string) => {
    const body = new FormData()
    const fields = { name: '合同 #1.txt', size: '11', chunk: String(chunk), chunks: '2' }
    for (const [name, value] of Object.entries(fields)) body.append(name, value)
    body.append('file', new Blob([piece]), 'blob')
    return call('File/Index/UploadChunk/attach1', { method: 'POST', token, body })
  }
  expect((await upload(0, 'hello ')).answer).toBeUndefined()
  const { ID, Url } = (await upload(1, 'world')).answer

  const record = { BindTableName: 'KXServiceOrder', BindTableID: '77' }
  const files = async () => (await call(`File/Index/GetAll?${new URLSearchParams(record)}`, { token })).answer
  // Uploading alone ties the file to no record. The list of a record without files is null, not an
  // empty array.
  expect(await files()).toBeNull()
  const save = (body: object) => call('File/Index/Post', { method: 'POST', token, body: { ...record, ...body } })
  await save({ AddIDs: [ID], DeleteIDs: [], FileUsage: [{ AttachID: ID, FileUsage: '' }] })
  expect(await files()).toMatchObject([{ ID, FileName: '合同 #1.txt', FileSize: 11, Ext: 'txt' }])
  // Fetched directly, because call would try to parse the content as JSON. No token is sent, so
  // the address has to work without one, in spite of the space and the # in the file name.
  expect(await (await fetch(server.url + Url)).text()).toBe('hello world')
  await save({ AddIDs: [], DeleteIDs: [ID], FileUsage: [] })
  expect(await files()).toBeNull()
})

test('requests fail on demand, and what was asked can be read', async () => {
  const fault = (body: object) => call('__dev/fail', { method: 'POST', body })
  await fault({ match: 'Park/Index', status: 503, errmsg: '维护中', times: 1 })
  // With times 1 the fault is used up by this request, and the next one to the same path succeeds.
  expect(await call('Park/Index/GetPaged?PageIndex=1')).toEqual({ status: 503, answer: { errmsg: '维护中' } })
  expect((await call('Park/Index/GetPaged')).status).toBe(200)

  await fault({ match: 'Park/Index', drop: true })
  // A dropped request has no status at all: fetch rejects. This fault was set without times, so it
  // is lifted explicitly with times 0 below.
  await expect(call('Park/Index/GetPaged')).rejects.toThrow()
  await fault({ match: 'Park/Index', times: 0 })
  expect((await call('Park/Index/GetPaged', { token: await signIn() })).status).toBe(200)

  const { answer: seen } = await call('__dev/requests')
  // The first entry is the failed request, although a __dev call came before it: failures are
  // logged and that call isn't. The query is split from the path, and no account appears for a
  // request without a token.
  expect(seen[0]).toEqual({ method: 'GET', path: 'Park/Index/GetPaged', query: { PageIndex: '1' } })
  expect(seen.at(-1)).toMatchObject({ path: 'Park/Index/GetPaged', account: 'linzhixia' })
})
