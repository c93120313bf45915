/** The query of a request. Like the park's server it doesn't mind the letter case of names. */
export class Query {
  readonly #entries: [string, string][]

  constructor(params: URLSearchParams) {
    this.#entries = [...params]
  }

  /** All values of a repeated name. Where two spellings stand in one query, the later one holds. */
  list(name: string): string[] {
    const same = this.#entries.filter(([key]) => key.toLowerCase() === name.toLowerCase())
    const spelling = same.at(-1)?.[0]
    return same.filter(([key]) => key === spelling).map(([, value]) => value)
  }

  text(name: string): string {
    return this.list(name).at(-1) ?? ''
  }

  /** Nothing for an absent, empty or unreadable number. */
  number(name: string): number | undefined {
    const text = this.text(name)
    return text === '' || Number.isNaN(Number(text)) ? undefined : Number(text)
  }

  /** With the names as they were sent, for the list of requests. */
  toJSON(): Record<string, string | string[]> {
    const result: Record<string, string | string[]> = {}
    for (const [name, value] of this.#entries) {
      const earlier = result[name]
      result[name] = earlier === undefined ? value : [earlier, value].flat()
    }
    return result
  }
}
