import { ServiceError } from './serviceError'

/** Milliseconds for which somebody may be in a lift or a tunnel. */
const PATIENCE = 30_000
const LONGEST_PAUSE = 4000

export const isUnanswered = (error: unknown): boolean => error instanceof ServiceError && error.status === undefined

/** Sends again, until the network answers, what does no harm when it comes twice. */
export async function insist<T>(request: () => Promise<T>, patience = PATIENCE): Promise<T> {
  const end = Date.now() + patience
  for (let pause = 1000; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    try {
      return await request()
    } catch (error) {
      if (!isUnanswered(error) || Date.now() + pause > end) throw error
    }
    await new Promise(resolve => setTimeout(resolve, pause))
  }
}
