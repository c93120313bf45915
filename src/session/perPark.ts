/** What the signed-in person has in each park, read once per visit. */
export class PerPark<T> {
  private held = new Map<number, T>()

  /** Nothing is kept of an empty answer, nor of one that was on its way when everything was cleared. */
  async get(parkID: number, read: () => Promise<T | undefined>): Promise<T | undefined> {
    const { held } = this
    const known = held.get(parkID)
    if (known) return known
    const value = await read()
    if (held !== this.held) return undefined
    if (value) held.set(parkID, value)
    return value
  }

  clear(): void {
    this.held = new Map()
  }
}
