export interface Match {
  /** The pattern, with the parameters' names. */
  readonly path: string
  /** The matched address, as it stands in the browser. */
  readonly url: string
  readonly params: Readonly<Record<string, string>>
}

/** A text that can't be decoded stays as it is. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

export function segments(pathname: string): string[] {
  const list = pathname.split('/').slice(1)
  while (list.length && list.at(-1) === '') list.pop()
  return list
}

/** Compares whole segments: "/survey" takes "/survey/3", but not "/surveysuccess". Of equal names the last one wins. */
export function matchPath(path: string, pathname: string, exact = false): Match | undefined {
  const pattern = segments(path)
  const address = segments(pathname)
  const rest = pattern.at(-1) === '*'
  if (rest) pattern.pop()
  if (address.length < pattern.length || (exact && !rest && address.length > pattern.length)) return undefined

  const params: Record<string, string> = {}
  for (const [i, name] of pattern.entries()) {
    const value = decode(address[i] ?? '')
    if (name.startsWith(':')) {
      if (!value) return undefined
      params[name.slice(1)] = value
    } else if (value !== decode(name)) return undefined
  }
  const url = `/${(rest ? address : address.slice(0, pattern.length)).join('/')}`
  return { path: path.replace(/\/+$/, ''), url: url === '/' ? '' : url, params }
}

/** The value of one name in a query, decoded once. */
export function searchParam(search: string, name: string): string | undefined {
  for (const pair of search.replace(/^\?/, '').split('&')) {
    const equals = pair.indexOf('=')
    const key = equals < 0 ? pair : pair.slice(0, equals)
    if (key && decode(key) === name) return equals < 0 ? '' : decode(pair.slice(equals + 1))
  }
  return undefined
}
