import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Plugin } from 'vite'
import { aliases, drawings, marks } from '../src/components/icon/names'

const MODULE = 'virtual:icon-drawings'
const { resolve } = createRequire(import.meta.url)

/** The path data of one SVG file: the lines first, then the pale layer of a drawing in two tones. */
function readPaths(file: string): string[] {
  const svg = readFileSync(resolve(file), 'utf8')
  return Array.from(svg.matchAll(/<path d="([^"]+)"/g), match => match[1] ?? '').reverse()
}

function drawingFile(name: string): string {
  const weight = /-(duotone|bold|fill)$/.exec(name)?.[1] ?? 'regular'
  return `@phosphor-icons/core/assets/${weight}/${name}.svg`
}

/**
 * Collects the drawings of all icons in `components/icon/names.ts` into one module. They come with the script that
 * draws the first page, so no icon appears later than its label.
 */
export function iconSprite(): Plugin {
  return {
    name: 'icon-sprite',
    resolveId: id => (id === MODULE ? `\0${MODULE}` : undefined),
    load(id) {
      if (id !== `\0${MODULE}`) return undefined
      const names = new Set<string>([...drawings, ...Object.values(aliases)])
      const paths = Object.fromEntries([
        ...Array.from(names, name => [name, readPaths(drawingFile(name))]),
        ...Object.keys(marks).map(name => [name, readPaths(`simple-icons/icons/${name}.svg`)]),
      ])
      return `export default ${JSON.stringify(paths)}`
    },
  }
}
