import { existsSync, readFileSync, readdirSync, statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join, resolve } from 'node:path'
import { type Plugin, build } from 'vite'
import { ParkServer } from './server'
import { send } from './server/core/answer'

const PHONE = '/stand-in/phone.js'

/**
 * Puts the stand-in park server and the stand-in phone beside the app, in the development server and when the built
 * app is served. Takes no part in a build, so nothing of it reaches the product.
 */
export function standIns(): Plugin {
  return {
    name: 'stand-ins',
    apply: 'serve',
    configureServer(server) {
      server.middlewares.use(new ParkServer().handle)
      server.middlewares.use(PHONE, phoneScript(server.config.root))
    },
    transformIndexHtml: {
      // Last, so that its tag comes before those of all other plugins.
      order: 'post',
      handler: () => [{ tag: 'script', attrs: { src: PHONE }, injectTo: 'head-prepend' }],
    },
    configurePreviewServer(server) {
      const { root, build: options } = server.config
      server.middlewares.use(new ParkServer().handle)
      server.middlewares.use(builtPage(root, resolve(root, options.outDir)))
    },
  }
}

type Middleware = (request: IncomingMessage, response: ServerResponse, next: () => void) => void

/**
 * Pages of the built app with the phone in front; the hashed files beside them may be kept for a year. The phone stands
 * in the page itself: as a file it would hold up the first paint, which is measured here.
 */
function builtPage(root: string, folder: string): Middleware {
  let phone: Promise<string> | undefined
  return async (request, response, next) => {
    const path = request.url?.split('?')[0] ?? '/'
    if (path.startsWith('/assets/')) response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
    if (path !== '/' && !/^\/[\w/-]+\.html$/.test(path)) return next()
    const file = join(folder, path === '/' ? 'index.html' : path)
    if (!existsSync(file)) return next()
    phone ??= compilePhone(root).then(code => `<script>${code.replaceAll('</script', '<\\/script')}</script>`)
    const script = await phone
    const page = readFileSync(file, 'utf8').replace(/<head.*?>/, head => head + script)
    send(request, response, 200, 'text/html; charset=utf-8', page, { 'Cache-Control': 'no-cache' })
  }
}

/** The phone as one classic script, compiled anew when a file that it may be made of has changed. */
function phoneScript(root: string): Middleware {
  const sources = ['dev/host', 'src/corekit'].map(folder => join(root, folder))
  let compiled: { version: number; code: Promise<string> } | undefined
  return async (request, response) => {
    try {
      const version = lastChange(sources)
      if (compiled?.version !== version) compiled = { version, code: compilePhone(root) }
      const code = await compiled.code
      send(request, response, 200, 'text/javascript; charset=utf-8', code, { 'Cache-Control': 'no-cache' })
    } catch (error) {
      console.error('[phone] does not compile', error)
      send(request, response, 500, 'text/plain; charset=utf-8', String(error))
    }
  }
}

const lastChange = (folders: string[]) =>
  Math.max(
    ...folders.flatMap(folder =>
      readdirSync(folder, { recursive: true }).map(file => statSync(join(folder, String(file))).mtimeMs),
    ),
  )

async function compilePhone(root: string): Promise<string> {
  const result = await build({
    root,
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    resolve: { tsconfigPaths: true },
    build: {
      write: false,
      minify: false,
      lib: { entry: join(root, 'dev/host/main.ts'), formats: ['iife'], name: 'standInPhone' },
    },
  })
  const [bundle] = [result].flat()
  if (!bundle || !('output' in bundle)) throw new Error('no output')
  return bundle.output[0].code
}
