/*
 * Drives the request layer through a small service down to a faked `fetch`, so that paths, headers
 * and bodies are checked as they would leave the browser. Before each test the person is signed
 * out, the log `sent` is emptied and `answer` goes back to a plain null. A test then replaces
 * `answer` to play the server and reads `sent` to see what went out. The token tests split the
 * same log into renewals and ordinary requests. As these variables belong to the whole module, the
 * tests have to run one after another.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { customEvent } from '../events'
import { hostSettings } from '../settings'
import { transformUrl } from './address'
import { authProvider, getToken, isAuth, logout } from './authProvider'
import { HttpService, resolveService } from './httpService'
import { resolveRequestParams, type RequestOptions } from './requestParams'
import { ServiceError } from './serviceError'

/**
 * `path` lacks the server root, while an address elsewhere stays whole. `token` is the full
 * `Authorization` header, or null when there was none.
 */
interface Sent {
  method: string
  path: string
  token: string | null
  body: unknown
}
/**
 * `text` goes out as it is and wins over `body`, which becomes JSON; with neither the answer is
 * empty. 'broken' stands for a connection that fails.
 */
type Answer = { status?: number; body?: unknown; text?: string } | 'broken'

class NoteService extends HttpService<{ ID: number }> {
  constructor() {
    super('Note/Index')
  }
  read(action: string, query?: Record<string, string | number | boolean | null | undefined | string[]>) {
    return this.httpGet<unknown>(action, query && resolveRequestParams(query))
  }
  write(body?: unknown, options?: RequestOptions) {
    return this.httpPost<unknown>('Write', body, options)
  }
  upload(file: Blob) {
    return this.httpUpload<unknown>('Upload', file)
  }
}
const notes = resolveService(NoteService)

let sent: Sent[]
let answer: (request: Sent) => Answer | Promise<Answer>

beforeEach(() => {
  // Drops the stored token and also the name and password, which live in a module variable and
  // would otherwise reach the next test.
  logout()
  sent = []
  answer = () => ({ body: null })
  // The slashes around `OAuth2` are there to be tidied: joined with `access_token` and the root,
  // the address is logged as `OAuth2/access_token`, which `isRenewal` looks for.
  Object.assign(window, {
    server: { url: 'https://park.test/api/', auth: { oauth2Url: '/OAuth2/' }, apiKey: { apiKey: 'app', secret: 's' } },
  })
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    const request: Sent = {
      method: init.method ?? '',
      path: address.replace('https://park.test/api/', ''),
      token: new Headers(init.headers).get('Authorization'),
      body: typeof init.body === 'string' ? JSON.parse(init.body) : init.body,
    }
    // Logged before the answer is awaited, so a request that fails or is still waiting counts as
    // sent.
    sent.push(request)
    const reply = await answer(request)
    if (reply === 'broken') throw new TypeError('Failed to fetch')
    // A null body becomes the text "null", whereas an undefined one becomes an empty text; the
    // service has to cope with both.
    const text = reply.text ?? (reply.body === undefined ? '' : JSON.stringify(reply.body))
    return new Response(text, { status: reply.status ?? 200 })
  })
})

/**
 * Gives undefined when the request succeeds, so a missing failure makes the expectation fail.
 */
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => undefined,
    (error: unknown) => error as ServiceError,
  )

test('addresses and queries go out exactly as written', async () => {
  await notes.get('A/1')
  await notes.getPaged()
  // The action already has a query, so the rest is added with "&". Names that differ only in case
  // both stay.
  await notes.read('Log?id=3', { pageIndex: 1, PageIndex: 2 })
  // Null, undefined and the empty list vanish from the query, but the empty text, false and 0 are
  // values and stay. A list repeats its name for each entry.
  await notes.read('Find', {
    key: '',
    no: null,
    none: undefined,
    flag: false,
    zero: 0,
    tags: ['a&b', '会议'],
    empty: [],
  })
  expect(sent.map(({ path }) => path)).toEqual([
    'Note/Index/Get/A%2F1',
    'Note/Index/GetPaged',
    'Note/Index/Log?id=3&pageIndex=1&PageIndex=2',
    'Note/Index/Find?key=&flag=false&zero=0&tags=a%26b&tags=%E4%BC%9A%E8%AE%AE',
  ])
})

test('bodies go out unchanged', async () => {
  const record = { Name: '', No: null, Count: 0 }
  await notes.write(record)
  await notes.write('text')
  await notes.write(resolveRequestParams({ ID: 1, tags: ['a'] }))
  await notes.write()
  expect(sent.map(({ body }) => body)).toEqual([record, 'text', { ID: 1, tags: ['a'] }, undefined])
})

/** The browser's request with a file on its way. It gets on only as a test says. */
class SlowUpload {
  /**
   * The service creates the request itself, so `send` leaves it here for the test to get hold of.
   */
  static latest: SlowUpload
  body: FormData | undefined
  status = 200
  responseText = '7'
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {}
  onload = () => {}
  onabort = () => {}
  onloadend = () => {}
  open() {}
  setRequestHeader() {}
  send(body: FormData) {
    this.body = body
    SlowUpload.latest = this
  }
  abort() {
    this.onabort()
    this.onloadend()
  }
}

test('a file goes out as form data, for as long as it takes, and is lost once it gets no further', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('XMLHttpRequest', SlowUpload)
  const arrived = notes.upload(new Blob(['x']))
  // Lets the pending promises run, so that `send` has been called before `latest` is read.
  await vi.advanceTimersByTimeAsync(0)
  const { latest } = SlowUpload
  expect(latest.body?.get('file')).toBeInstanceOf(Blob)
  // Three steps of 29 seconds make 87, well over the 30 after which a stalled upload is given up
  // below. It survives because progress starts the wait anew.
  for (const loaded of [1, 2, 3]) {
    await vi.advanceTimersByTimeAsync(29_000)
    latest.upload.onprogress?.({ loaded, total: 3 })
  }
  latest.onload()
  latest.onloadend()
  expect(await arrived).toBe(7)

  const lost = failureOf(notes.upload(new Blob(['x'])))
  await vi.advanceTimersByTimeAsync(30_000)
  vi.useRealTimers()
  expect(await lost).toMatchObject({ errmsg: '网络连接失败，请稍后重试', status: undefined })
})

test('answers arrive as the server sent them, also empty ones', async () => {
  // An `errmsg` beside `errcode` 0 is no refusal and comes through whole. Under a failing status
  // the same code doesn't hide the message, as the table of failures shows.
  const allWell = { errcode: 0, errmsg: 'ok' }
  const answers: Answer[] = [{ body: { Name: '', List: [] } }, { text: '' }, { body: false }, { body: allWell }]
  answer = () => answers.shift() ?? 'broken'
  expect([await notes.get(1), await notes.get(1), await notes.get(1), await notes.get(1)]).toEqual([
    { Name: '', List: [] },
    undefined,
    false,
    allWell,
  ])
  answer = () => ({ text: '' })
  expect(await notes.getPaged()).toEqual({})
})

test('null and the first day of the year 1 count as absent, except in what goes back to the server as it came', async () => {
  const Form = { Controls: [{ Code: 'a', Value: null }, null] }
  answer = () => ({
    body: {
      IsValid: null,
      Items: [{ ID: 1, Coupons: null, PayTime: '0001-01-01T00:00:00' }, null],
      Flow: { Name: null, Form },
    },
  })
  const clean = { Items: [{ ID: 1 }], Flow: { Form: { Controls: [{ Code: 'a' }] } } }
  // The strict comparison tells a missing key from an undefined one, so the absent values must be
  // gone, and the null entries of lists with them.
  expect(await notes.get(1)).toStrictEqual(clean)
  // Naming a key spares what lies under it: `Form` keeps its nulls, while `Flow.Name` beside it is
  // still removed.
  expect(await notes.write({}, { verbatim: 'Form' })).toStrictEqual({ ...clean, Flow: { Form } })
  answer = () => ({ body: { Name: null } })
  expect(await notes.write({}, { verbatim: true })).toStrictEqual({ Name: null })
  answer = () => ({ body: null })
  expect(await notes.get(1)).toBeUndefined()
})

// The last column is the status of the error. A refusal inside an answer with status 200 is given
// 400; without a usable answer there is no status.
test.each<[string, Answer, string, number | undefined]>([
  ['the message of the server', { status: 400, body: { errmsg: '验证码错误' } }, '验证码错误', 400],
  ['a message beside the code of a good answer', { status: 400, body: { errcode: 0, errmsg: '已满' } }, '已满', 400],
  ['a refusal in a good answer', { body: { errmsg: '会议室已关闭' } }, '会议室已关闭', 400],
  ['a failure without a message', { status: 502, text: '<html>' }, '服务器繁忙，请稍后重试', 502],
  ['a broken connection', 'broken', '网络连接失败，请稍后重试', undefined],
  ['the page of a network on the way', { text: '<html>' }, '网络连接失败，请稍后重试', undefined],
])('a failed request can be shown: %s', async (_, reply, errmsg, status) => {
  answer = () => reply
  const failure = await failureOf(notes.get(1))
  expect(failure).toBeInstanceOf(ServiceError)
  expect(failure).toMatchObject({ errmsg, status, write: false, silent: false })
})

test('a failure says whether the request wrote and whether it wants a message', async () => {
  answer = () => 'broken'
  expect(await failureOf(notes.write({}))).toMatchObject({ write: true })
  // A POST may be declared a read, and its failure then says so.
  expect(await failureOf(notes.write({}, { write: false }))).toMatchObject({ write: false })
  expect(await failureOf(notes.read('Find', { ignoreNetError: true }))).toMatchObject({ silent: true })
  expect(sent[2]?.path).toContain('ignoreNetError=true')
})

// Each of these would resolve elsewhere in a browser: "a/%2E%2e/b", for example, reads as
// "a/../b". The path is tried both as the base of a service and as an action, and must be refused
// before `fetch` is called.
test.each(['https://evil.test', '//evil.test', '../Account', 'a/%2E%2e/b', 'a\\..\\b', 'a/.\t./b', 'a//b'])(
  'a path from data stays below the server root: %s',
  async path => {
    expect(await failureOf(new HttpService(path).getAll())).toBeInstanceOf(ServiceError)
    expect(await failureOf(notes.read(path))).toBeInstanceOf(ServiceError)
    expect(sent).toEqual([])
  },
)

test('the base path of the sign-in is read from the settings at the moment of use', async () => {
  const service = new HttpService(() => hostSettings.server.auth?.oauth2Url)
  await service.getAll()
  // Replaces the settings after the service was made. The new base is a full address, so the root
  // "/api" isn't put before it.
  Object.assign(window, { server: { url: '/api', auth: { oauth2Url: 'https://login.test/o' } } })
  await service.getAll()
  expect(sent.map(({ path }) => path)).toEqual(['OAuth2/GetAll', 'https://login.test/o/GetAll'])
})

// In "100% #1.jpg" the "#" becomes "%23" first, then the lone "%" becomes "%25" while "%23" is
// left alone, and the URL parser turns the space into "%20".
test.each([
  [undefined, ''],
  ['/Upload/a.jpg', 'https://park.test/api/Upload/a.jpg'],
  ['Upload/100% #1.jpg', 'https://park.test/api/Upload/100%25%20%231.jpg'],
  ['Assets/nopic.jpg', 'https://park.test/api/Assets/nopic.jpg'],
  ['./assets/images/a.png', './assets/images/a.png'],
  ['http://cdn.test/a b', 'http://cdn.test/a b'],
  ['blob:https://x/1', 'blob:https://x/1'],
])('transformUrl(%s) is %s', (stored, address) => expect(transformUrl(stored)).toBe(address))

// Tokens

const ana = { access_token: 'ana1', expires_in: 3600, refresh_token: 'r1', uid: 1 }
/**
 * A negative lifetime makes the token due at once, so the renewal comes before the first request.
 */
const expired = { ...ana, expires_in: -1 }
/**
 * The other `uid` matters: requests go on with a new token only if it belongs to the same person.
 */
const bo = { access_token: 'bo', expires_in: 3600, refresh_token: 'r2', uid: 2 }

const isRenewal = ({ path }: Sent) => path === 'OAuth2/access_token'
const renewals = () => sent.filter(isRenewal).map(({ body }) => (body as { grant_type: string }).grant_type)
const tokens = () => sent.filter(request => !isRenewal(request)).map(({ token }) => token)

/** A server that takes only the given token, and answers a renewal by `renewal`. */
const takeOnly = (token: string, renewal: (request: Sent) => Answer | Promise<Answer>) => {
  // Compares the whole header, so a request without a token is refused as well.
  answer = request => {
    if (isRenewal(request)) return renewal(request)
    return request.token === `Bearer ${token}` ? { body: 'done' } : { status: 401, body: { errmsg: '请登录' } }
  }
}

test('a token counts from the next line on, and only anonymous requests go without', async () => {
  authProvider.refreshToken(ana, true)
  expect(isAuth()).toBe(true)
  await notes.get(1)
  await notes.write({}, { allowAnonymous: true })
  expect(tokens()).toEqual(['Bearer ana1', null])
})

// In the first case no request leaves with the old token. In the second all three are refused,
// wait for the same renewal and go out again, the write too, since a refused one wasn't carried
// out.
test.each([
  ['before it expires', expired, ['Bearer ana2', 'Bearer ana2', 'Bearer ana2']],
  ['after a refusal', ana, ['Bearer ana1', 'Bearer ana1', 'Bearer ana1', 'Bearer ana2', 'Bearer ana2', 'Bearer ana2']],
])('one renewal serves all waiting requests: %s', async (_, token, used) => {
  authProvider.refreshToken(token, true)
  takeOnly('ana2', () => ({ body: { ...ana, access_token: 'ana2' } }))
  expect(await Promise.all([notes.get(1), notes.write({}), notes.get(3)])).toEqual(['done', 'done', 'done'])
  expect(renewals()).toEqual(['refresh_token'])
  expect(tokens()).toEqual(used)
})

test('a body goes out as it was when the request was made', async () => {
  authProvider.refreshToken(expired, true)
  takeOnly('ana2', () => ({ body: { ...ana, access_token: 'ana2' } }))
  const form = { Content: '你好' }
  const request = notes.write(form)
  // The request is still waiting for the renewal here, so the body must have been fixed before
  // that wait.
  form.Content = ''
  await request
  expect(sent.at(-1)?.body).toEqual({ Content: '你好' })
})

test('a refused renewal tries name and password once, then signs out', async () => {
  const signedOut = vi.fn()
  const end = customEvent.on('logout', signedOut)
  authProvider.refreshToken(ana, true)
  authProvider.refreshUID({ username: 'ana', password: 'secret' })
  expect(JSON.stringify(localStorage)).not.toContain('secret')

  // The first grant carries no password and gets 400, which leads on to the second one.
  takeOnly('ana2', ({ body }) =>
    (body as { password?: string }).password === 'secret'
      ? { body: { ...ana, access_token: 'ana2' } }
      : { status: 400, body: {} },
  )
  expect(await notes.get(1)).toBe('done')
  expect(renewals()).toEqual(['refresh_token', 'password'])
  expect(signedOut).not.toHaveBeenCalled()

  // The password is still held, because a renewal stores its token without clearing it. Both
  // grants are therefore tried again, and only then is the person signed out.
  takeOnly('none', () => ({ status: 400, body: {} }))
  expect(await failureOf(notes.write({}))).toMatchObject({ status: 401, write: true })
  expect(isAuth()).toBe(false)
  expect(signedOut).toHaveBeenCalledOnce()
  end()
})

test('when the sign-in has run out, public pages still load and nothing is written without a name', async () => {
  authProvider.refreshToken(expired, true)
  answer = request => (isRenewal(request) ? { status: 400, body: {} } : { body: 'public' })
  // Both wait for one failed renewal, which signs the person out. The read then goes out without a
  // token, and the write stops before it is sent, hence the single null.
  const [read, write] = await Promise.all([notes.get(1), failureOf(notes.write({}))])
  expect(read).toBe('public')
  expect(write).toBeInstanceOf(ServiceError)
  expect(tokens()).toEqual([null])
})

test('what is forbidden without a name asks for a new sign-in when the old one has ended', async () => {
  authProvider.refreshToken(ana, true)
  // The token gets 401, its renewal 400, and the repeat without a name 403. The caller sees the
  // ended sign-in in place of the missing permission.
  answer = request => {
    if (isRenewal(request)) return { status: 400, body: {} }
    return request.token ? { status: 401 } : { status: 403, body: { errmsg: '没有权限' } }
  }
  expect(await failureOf(notes.get(1))).toMatchObject({ status: 401, errmsg: '登录已失效，请重新登录' })
})

test.each<[string, Answer]>([
  ['no answer', 'broken'],
  ['a broken server', { status: 503 }],
])('a renewal without a decision keeps the person signed in: %s', async (_, reply) => {
  authProvider.refreshToken(expired, true)
  authProvider.refreshUID({ username: 'ana', password: 'secret' })
  takeOnly('ana2', () => reply)
  expect(await failureOf(notes.get(1))).toBeInstanceOf(ServiceError)
  // The failure ends the renewal before the password is tried, and the token stays for a later
  // attempt.
  expect(renewals()).toEqual(['refresh_token'])
  expect(isAuth()).toBe(true)
})

test('a renewal that comes too late changes nothing, and no request goes out in another name', async () => {
  // Once the person merely signs out during the renewal, once somebody else signs in. Either way
  // the late token is dropped and the write is held back.
  for (const next of [undefined, bo]) {
    sent = []
    authProvider.refreshToken(expired, true)
    takeOnly('ana2', async () => {
      logout()
      if (next) authProvider.refreshToken(next, true)
      return { body: { ...ana, access_token: 'ana2' } }
    })
    expect(await failureOf(notes.write({}))).toBeInstanceOf(ServiceError)
    expect(getToken()?.access_token).toBe(next?.access_token)
    expect(tokens()).toEqual([])
  }
})

test('a token that another tab has renewed is used, not renewed again', async () => {
  authProvider.refreshToken(ana, true)
  answer = request => {
    if (request.token === 'Bearer ana2') return { body: 'done' }
    // The other tab is faster.
    const record = localStorage.getItem('auth') ?? ''
    // Changes the stored record as another tab would. The renewal then finds that its token is no
    // longer the current one, asks for nothing, and the request is repeated with the new token.
    localStorage.setItem('auth', record.replace('ana1', 'ana2'))
    return { status: 401 }
  }
  expect(await notes.get(1)).toBe('done')
  expect(renewals()).toEqual([])
})
