import { first, initials } from 'virtual:readings'

/** Surnames of two characters of which the first one reads otherwise than alone. */
const COMPOUND: Readonly<Record<string, string>> = { 万俟: 'M', 尉迟: 'Y', 澹台: 'T', 长孙: 'Z' }

/** The first letter of a character's reading; Latin letters give themselves, anything else nothing. */
export function checkCh(character: string): string {
  const letter = /^[a-z]$/i.test(character) ? character : (initials[character.charCodeAt(0) - first] ?? '')
  return letter.trim().toUpperCase()
}

/** The letter under which a name stands, "#" if it has none. */
export const initialOf = (name: string | undefined): string =>
  COMPOUND[name?.slice(0, 2) ?? ''] ?? (checkCh(name?.[0] ?? '') || '#')
