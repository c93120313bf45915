import {
  chromium,
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type Disposable,
  type Page,
} from 'playwright-core'
import { preview, type PreviewServer } from 'vite'
import { afterEach, beforeAll, beforeEach } from 'vitest'
import type { PhoneOptions } from '../dev/host/options'
import type { SeenRequest } from '../dev/server/core/parkServer'
import { PASSWORD } from '../dev/server/seed/people'
import { CLIENT, OAUTH_PATH } from '../dev/server/settings'
import { findChromium } from '../tools/findChromium.mjs'
import { DIST, SAMPLES } from './setup'
import { keepMessages, rest, watch } from './steps'

const SYSTEMS = {
  android: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/130.0 Mobile Safari/537.36',
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148',
}
const DEVICE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'zh-CN',
}

/** The home screen asks the phone for its place, which would wait for a tap of the phone's owner. */
const NOWHERE = { resolve: '' }

/** Nothing that is waited for takes so long, however busy the machine. */
const PATIENCE = 40_000

interface Start {
  /** Address within the app; "/index" if absent. */
  path?: string
  /** `LoginName` of who is signed in from the start, in the first park. */
  as?: string
  system?: keyof typeof SYSTEMS
  phone?: PhoneOptions
}

export interface App {
  /** A phone of its own: nothing stored, nobody signed in. */
  open(start?: Start): Promise<Page>
  /** Steers the stand-in park server: "fail", "reset", "expireTokens" … */
  park(control: string, body?: object): Promise<unknown>
  /** What the park server has been asked since its last reset, at one path or at all. */
  requests<Body = unknown>(path?: string): Promise<Seen<Body>[]>
}

interface Seen<Body> extends Omit<SeenRequest, 'query' | 'body'> {
  query: Record<string, string | string[]>
  body?: Body
}

/** They start once for each worker, which runs one file of journeys after another, and end with it. */
const servers: { [kind: string]: Promise<PreviewServer> } = {}
let launched: Promise<Browser> | undefined

const serve = (outDir: string) => preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } })
/** Without a graphics card, drawing as if there were one takes half of the time. */
const launch = () => chromium.launch({ executablePath: findChromium(), args: ['--disable-quic', '--disable-gpu'] })

interface UsedPhone {
  context: BrowserContext
  system: keyof typeof SYSTEMS
  scripts: Disposable[]
  /** Its clock was set, and can't be set back. */
  isSpent?: boolean
}

/** Phones that lie ready for the next test. They keep the app's files, which takes much of the work off a start. */
const ready: Record<keyof typeof SYSTEMS, BrowserContext[]> = { android: [], ios: [] }
const inUse: UsedPhone[] = []

/** What a person would see where a test has failed. */
async function tell({ context }: UsedPhone) {
  for (const page of context.pages()) {
    const layer = page.locator('.layer:not([inert])').last()
    const text = await layer.innerText({ timeout: 1000 }).catch(() => 'nothing')
    console.error(`${page.url()} shows:\n${text}`)
  }
}

async function putAway({ context, system, scripts, isSpent }: UsedPhone) {
  if (isSpent) return context.close()
  await Promise.all([...context.pages().map(page => page.close()), ...scripts.map(script => script.dispose())])
  await context.setOffline(false)
  ready[system].push(context)
}

/** Puts the phone's clock into the hands of the test. */
export async function takeClock(page: Page, options?: { time: number }) {
  const phone = inUse.find(({ context }) => context === page.context())
  if (phone) phone.isSpent = true
  await page.clock.install(options)
}

/** Takes the clock and stops it, until the test moves it or lets it go on by `page.clock.resume`. */
export async function stopClock(page: Page) {
  const time = Date.now()
  await takeClock(page, { time })
  // It can only be stopped ahead.
  await page.clock.pauseAt(time + 60_000)
}

/** Leaves nothing of an earlier owner in the phone's storage. */
function fill(stored: Record<string, string>) {
  if (window !== window.top) return
  localStorage.clear()
  Object.assign(localStorage, stored)
}

/** Takes away what the oldest browser views that the app promises to run in don't have. */
function age() {
  const later: [object, string[]][] = [
    [window, ['structuredClone']],
    [AbortSignal, ['any', 'timeout']],
    [AbortSignal.prototype, ['reason', 'throwIfAborted']],
    [Array.prototype, ['findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
  ]
  for (const [owner, names] of later) for (const name of names) Reflect.deleteProperty(owner, name)
}

/** Serves the built app with a park server of its own and opens it on phones, for the tests of one file. */
export function useApp(kind: 'app' | 'samples' = 'app'): App {
  let server: PreviewServer
  let browser: Browser
  const root = () => server.resolvedUrls?.local[0] ?? ''

  beforeAll(async () => {
    const serving = (servers[kind] ??= serve(kind === 'samples' ? SAMPLES : DIST))
    ;[server, browser] = await Promise.all([serving, (launched ??= launch())])
  })
  beforeEach(() => app.park('reset', {}))
  afterEach(async ({ task }) => {
    if (task.result?.state === 'fail') await Promise.all(inUse.map(tell))
    // An open page would go on asking the server.
    await Promise.all(inUse.splice(0).map(putAway))
  })

  const app: App = {
    async open({ path = '/index', as, system = 'android', phone = {} } = {}) {
      const context = ready[system].pop() ?? (await browser.newContext({ ...DEVICE, userAgent: SYSTEMS[system] }))
      context.setDefaultTimeout(PATIENCE)
      const options = { notes: false, ...phone, answers: { getLocation: NOWHERE, ...phone.answers } }
      const scripts = [
        await context.addInitScript(given => void (window.__phone = given), options),
        await context.addInitScript(keepMessages),
        await context.addInitScript(age),
      ]
      inUse.push({ context, system, scripts })
      const page = await context.newPage()
      watch(page)
      // People step back from what they see. An overlay that hasn't begun to move isn't put out of sight.
      const goBack = page.goBack.bind(page)
      page.goBack = () => rest(page).then(() => goBack())
      page.on('pageerror', error => console.error(error))
      const stored = as ? await signedIn(root(), as) : {}
      // Where the phone finds its place, the nearest park is still to be offered.
      if (as && !phone.answers?.getLocation) stored['HasGetNearPark'] = '1'
      const store = await page.addInitScript(fill, stored)
      await page.goto(`${root()}${kind === 'samples' ? 'dev/samples/index.html' : ''}#${path}`)
      await store.dispose()
      return page
    },

    async park(control, body) {
      const init = body && {
        method: 'POST',
        body: JSON.stringify(body),
        headers: { 'Content-Type': 'application/json' },
      }
      const answer = await fetch(`${root()}park/__dev/${control}`, init)
      return answer.json().catch(() => undefined)
    },

    async requests<Body>(path?: string) {
      const all = (await app.park('requests')) as Seen<Body>[]
      return path === undefined ? all : all.filter(request => request.path === path)
    },
  }
  return app
}

/** What the app keeps of a sign-in. */
async function signedIn(root: string, username: string): Promise<Record<string, string>> {
  const client = { client_id: CLIENT.id, client_secret: CLIENT.secret }
  const answer = await fetch(`${root}park/${OAUTH_PATH}/access_token`, {
    method: 'POST',
    body: JSON.stringify({ ...client, grant_type: 'password', username, password: PASSWORD }),
    headers: { 'Content-Type': 'application/json' },
  })
  const token = (await answer.json()) as { uid: number }
  return {
    auth: JSON.stringify({ answer: token, autoRefresh: true }),
    userID: String(token.uid),
    ParkID: '1',
    ParkName: '青屿湾智慧产业园',
  }
}
