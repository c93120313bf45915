import { ServiceError } from './serviceError'

/** Milliseconds for which somebody may be in a lift or a tunnel. */
const PATIENCE = 30_000
const LONGEST_PAUSE = 4000

export const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

export const isUnanswered = (error: unknown): boolean => error instanceof ServiceError && error.status === undefined

/** Sends again, until the network answers, what does no harm when it comes twice. */
export async function insist<T>(request: () => Promise<T>, patience = PATIENCE): Promise<T> {
  const end = Date.now() + patience
  for (let wait = 1000; ; wait = Math.min(2 * wait, LONGEST_PAUSE)) {
    try {
      return await request()
    } catch (error) {
      if (!isUnanswered(error) || Date.now() + wait > end) throw error
    }
    await pause(wait)
  }
}
