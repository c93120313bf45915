/** What an input takes, and the keyboard that opens for it. */
export type InputKind = 'text' | 'number' | 'digits' | 'decimal' | 'figure' | 'password' | 'phone'

const MOBILE_LENGTH = 11
const onlyDigits = (text: string) => text.replace(/\D/g, '')

/** Keyboards for Chinese type wide figures and a round full stop. */
const narrow = (text: string) => text.normalize('NFKC').replaceAll('。', '.')

/** What of a typed or pasted text counts. */
export function readTyped(kind: InputKind, text: string, maxLength?: number): string {
  switch (kind) {
    case 'digits':
      return onlyDigits(narrow(text)).slice(0, maxLength)
    case 'decimal': {
      const [whole = '', ...parts] = narrow(text)
        .replace(/[^\d.]/g, '')
        .split('.')
      return (parts.length ? `${whole}.${parts.join('')}` : whole).slice(0, maxLength)
    }
    case 'figure':
      // Pasted ones may stand in groups or name their currency, which is there for the eye alone.
      return narrow(text)
        .replace(/\s|\p{Sc}|人民币|RMB|CNY|,(?=\d{3})/giu, '')
        .replace(/(\d)元$/, '$1')
        .slice(0, maxLength)
    case 'phone': {
      const digits = onlyDigits(narrow(text))
      // Address books hand numbers over with the country in front.
      return digits.slice(digits.length > MOBILE_LENGTH && digits.startsWith('86') ? 2 : 0).slice(0, MOBILE_LENGTH)
    }
    default:
      return text
  }
}

/** The value as it stands in the input: a telephone number in groups of 3, 4 and 4. */
export const showTyped = (kind: InputKind, value: string): string =>
  kind === 'phone'
    ? onlyDigits(value)
        .replace(/^(\d{3})(\d{1,4})(\d*)$/, '$1 $2 $3')
        .trimEnd()
    : value

/** Where the cursor stands behind that many characters of the value. */
export function cursorBehind(shown: string, count: number): number {
  let place = 0
  for (let left = count; left > 0 && place < shown.length; place++) if (shown[place] !== ' ') left--
  return place
}
