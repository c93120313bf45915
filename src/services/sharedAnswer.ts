import { getToken } from '@/corekit'

/** An answer about the signed-in person that all who ask for it share. Whoever signs in next never gets it. */
export class SharedAnswer<T> {
  private held?: { owner: string | number | undefined; answer: Promise<T> }

  /** @param lasting Keeps the answer when it has come, not only while it is under way. A failure is never kept. */
  constructor(private readonly lasting = false) {}

  get(ask: () => Promise<T>): Promise<T> {
    const owner = getToken()?.uid
    if (this.held && this.held.owner === owner) return this.held.answer
    const held = { owner, answer: ask() }
    this.held = held
    const forget = () => {
      if (this.held === held) this.drop()
    }
    void held.answer.then(this.lasting ? undefined : forget, forget)
    return held.answer
  }

  /** Whether one has come that is kept, or is under way. */
  get isHeld(): boolean {
    return this.held !== undefined && this.held.owner === getToken()?.uid
  }

  drop(): void {
    this.held = undefined
  }
}
