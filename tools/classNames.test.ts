import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const SHARED = ['styles', 'corekit', 'components']

/** The selectors of a style sheet below src, with the classes that they name. */
function selectorsOf(file: string) {
  const css = readFileSync(`src/${file}`, 'utf8').replaceAll(/\/\*[^]*?\*\//g, '')
  return [...css.matchAll(/([^{};]+)\{/g)]
    .map(([, head = '']) => head.trim())
    .filter(head => !/^(@|from$|to$|\d)/.test(head))
    .flatMap(head => head.split(/,(?![^(]*\))/))
    .map(text => ({
      text: `${file}: ${text.trim()}`,
      folder: file.split(/[/\\]/)[0] ?? '',
      classes: [...text.matchAll(/\.([a-z][\w-]*)/gi)].map(([, name = '']) => name),
    }))
}

/** A style sheet stays once its feature has been opened: what it says of the classes of others holds in their pages, too. */
test('every rule of a feature names a class that no other folder has', () => {
  const sheets = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.css'))
  const selectors = sheets.flatMap(selectorsOf)
  const folders = new Map<string, Set<string>>()
  for (const { folder, classes } of selectors) {
    for (const name of classes) folders.set(name, (folders.get(name) ?? new Set()).add(folder))
  }
  const isOwn = (name: string) => !name.startsWith('adm-') && folders.get(name)?.size === 1
  const strays = selectors.filter(({ folder, classes }) => !SHARED.includes(folder) && !classes.some(isOwn))
  expect(strays.map(({ text }) => text)).toEqual([])
})
