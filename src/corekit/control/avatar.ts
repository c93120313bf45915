/** The letter of an avatar without a picture: the first one of the name's reading, else the first character of the name. */
export const getAvatar = (name?: string | null, Bopomofo?: string | null): { letter: string } => ({
  letter: Array.from((Bopomofo || name || '').trim())[0]?.toUpperCase() ?? '',
})
