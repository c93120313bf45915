declare module 'virtual:readings' {
  /** The character of the first letter; the next letter belongs to the next character. */
  export const first: number
  /** The first letter of each character's reading, or a blank. */
  export const initials: string
}
