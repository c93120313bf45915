/** A request that goes wrong on demand. */
export interface Fault {
  /** Part of the path, such as "Resource/Order"; "" means every request. */
  match: string
  /** Answer with this status (500 by default) and message. */
  status?: number
  errmsg?: string
  /** Never answer. */
  hang?: boolean
  /** Break the connection. */
  drop?: boolean
  /** Do what is asked for, and break the connection before the answer. */
  lose?: boolean
  /** Milliseconds to wait before the usual answer. */
  delay?: number
  /** For so many requests; without it, until the next reset. 0 ends an earlier fault with the same `match`. */
  times?: number
}

export class Faults {
  #list: Fault[] = []

  add(fault: Fault) {
    this.#list = this.#list.filter(({ match }) => match !== fault.match)
    if (fault.times !== 0) this.#list.push({ ...fault })
  }

  clear() {
    this.#list = []
  }

  take(path: string): Fault | undefined {
    const fault = this.#list.find(({ match }) => path.includes(match))
    if (fault?.times && --fault.times === 0) this.#list.splice(this.#list.indexOf(fault), 1)
    return fault
  }
}
