import { execFileSync } from 'node:child_process'
import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core'
import { preview, type PreviewServer } from 'vite'
import { afterAll, beforeAll } from 'vitest'
import type { PhoneOptions } from '../dev/host/options'
import { DIST, SAMPLES } from './setup'

const ANDROID = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/130.0 Mobile Safari/537.36'
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148'

interface Start {
  /** Address within the app; "/index" if absent. */
  path?: string
  system?: 'android' | 'ios'
  phone?: PhoneOptions
}

export interface App {
  /** A phone of its own: nothing stored, nobody signed in. */
  open(start?: Start): Promise<Page>
  /** Steers the stand-in park server: "fail", "reset", "expireTokens" … */
  park(control: string, body?: object): Promise<unknown>
}

/** Serves the built app with a park server of its own and opens it on phones, for the tests of one file. */
export function useApp(kind: 'app' | 'samples' = 'app'): App {
  let server: PreviewServer
  let browser: Browser
  const root = () => server.resolvedUrls?.local[0] ?? ''

  beforeAll(async () => {
    const build = { outDir: kind === 'samples' ? SAMPLES : DIST }
    ;[server, browser] = await Promise.all([
      preview({ logLevel: 'error', build, preview: { port: 0 } }),
      chromium.launch({ executablePath: findChromium(), args: ['--disable-quic'] }),
    ])
  })
  afterAll(async () => {
    await Promise.all([server.close(), browser.close()])
  })

  return {
    async open({ path = '/index', system = 'android', phone = {} } = {}) {
      const device: BrowserContextOptions = {
        viewport: { width: 390, height: 844 },
        deviceScaleFactor: 2,
        isMobile: true,
        hasTouch: true,
        locale: 'zh-CN',
        userAgent: system === 'android' ? ANDROID : IPHONE,
      }
      const context = await browser.newContext(device)
      context.setDefaultTimeout(8000)
      await context.addInitScript(options => void (window.__phone = options), { notes: false, ...phone })
      const page = await context.newPage()
      page.on('pageerror', error => console.error(error))
      await page.goto(`${root()}${kind === 'samples' ? 'dev/samples/index.html' : ''}#${path}`)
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
  }
}

/** The setting CHROMIUM, else what lies on the PATH. */
function findChromium(): string {
  const { CHROMIUM } = process.env
  if (CHROMIUM) return CHROMIUM
  return execFileSync('sh', ['-c', 'command -v chromium || command -v chromium-browser || command -v google-chrome'])
    .toString()
    .trim()
}
