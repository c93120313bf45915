import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Plugin } from 'vite'
import { aliases, drawings, firstScreen, marks } from '../src/components/icon/names.ts'

const MODULES = ['virtual:icon-drawings/first', 'virtual:icon-drawings/rest']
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
 * Collects the drawings of all icons in `components/icon/names.ts`: those of the first screen come with its script, the
 * rest is a module of its own.
 */
export function iconSprite(): Plugin {
  return {
    name: 'icon-sprite',
    resolveId: id => (MODULES.includes(id) ? `\0${id}` : undefined),
    load(id) {
      if (!MODULES.includes(id.slice(1))) return undefined
      const isFirst = id.endsWith('/first')
      const isHere = (name: string) => firstScreen.some(first => first === name) === isFirst
      const names = [...new Set<string>([...drawings, ...Object.values(aliases)])].filter(isHere)
      const paths = Object.fromEntries([
        ...names.map(name => [name, readPaths(drawingFile(name))]),
        ...(isFirst ? [] : Object.keys(marks).map(name => [name, readPaths(`simple-icons/icons/${name}.svg`)])),
      ])
      return `export default ${JSON.stringify(paths)}`
    },
  }
}
