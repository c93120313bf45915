import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'

const kilobytes = (bytes: number) => `${(bytes / 1000).toFixed(1)} kB`

/** What the scripts of the first screen may weigh, compressed. What only later pages need belongs into their files. */
const LIMIT = 115_000

/**
 * Prints the compressed size of each file of the build, and of what the first screen loads. A first screen that has
 * grown too heavy fails the build.
 */
export function sizes(): Plugin {
  return {
    name: 'sizes',
    // Other pages than the app's own, such as samples, may weigh what they like.
    apply: ({ build }, { command }) => command === 'build' && !build?.rolldownOptions?.input,
    writeBundle(_options, bundle) {
      const size = (name: string) => {
        const file = bundle[name]
        return file ? gzipSync(file.type === 'chunk' ? file.code : file.source).length : 0
      }
      const first = loadedAtOnce(bundle)
      const total = (end: string) => first.filter(name => name.endsWith(end)).reduce((sum, name) => sum + size(name), 0)
      const names = Object.keys(bundle).sort((a, b) => size(b) - size(a))
      this.info(`Compressed:\n${names.map(name => `${kilobytes(size(name)).padStart(10)}  ${name}`).join('\n')}`)
      this.info(`First screen: ${kilobytes(total('.js'))} of scripts, ${kilobytes(total('.css'))} of styles`)
      if (total('.js') > LIMIT) this.error(`The scripts of the first screen pass ${kilobytes(LIMIT)}.`)
    },
  }
}

/** The entry, which holds the home screen, and the files that it can't start without. */
function loadedAtOnce(bundle: Rolldown.OutputBundle): string[] {
  const files = new Set<string>()
  const add = (chunk: Rolldown.OutputBundle[string] | undefined) => {
    if (chunk?.type !== 'chunk' || files.has(chunk.fileName)) return
    files.add(chunk.fileName)
    for (const style of chunk.viteMetadata?.importedCss ?? []) files.add(style)
    for (const name of chunk.imports) add(bundle[name])
  }
  add(Object.values(bundle).find(file => file.type === 'chunk' && file.isEntry))
  return [...files]
}
