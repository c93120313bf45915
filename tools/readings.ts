import { pinyin } from 'pinyin-pro'
import type { Plugin } from 'vite'

const MODULE = 'virtual:readings'
/** The block of Chinese characters in which nearly every name is written. */
const [FIRST, LAST] = [0x4e00, 0x9fff]

/** The first letter of a reading; as a surname where a character has several. */
const initial = (text: string) => /^[a-z]/.exec(pinyin(text, { mode: 'surname', toneType: 'none' }))?.[0] ?? ' '

/**
 * Tells the address book under which letter a name stands, by one letter for each character. The full dictionary would be
 * twelve times as much to download.
 */
export function readings(): Plugin {
  return {
    name: 'readings',
    resolveId: id => (id === MODULE ? `\0${id}` : undefined),
    load(id) {
      if (id !== `\0${MODULE}`) return undefined
      const characters = Array.from({ length: LAST - FIRST + 1 }, (_, i) => String.fromCharCode(FIRST + i))
      return [
        `export const first = ${FIRST}`,
        `export const initials = ${JSON.stringify(characters.map(initial).join(''))}`,
      ].join('\n')
    },
  }
}
