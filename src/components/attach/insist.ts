import { ServiceError } from '@/corekit'

/** A phone on the move loses single requests. One without an answer goes out again after so many milliseconds. */
const PAUSES = [1000, 4000]

/** Sends something that does no harm when it comes twice. */
export async function insist<T>(send: () => Promise<T>, signal?: AbortSignal): Promise<T> {
  for (const pause of PAUSES) {
    try {
      return await send()
    } catch (error) {
      const isLost = error instanceof ServiceError && error.status === undefined
      if (!isLost || signal?.aborted) throw error
    }
    await new Promise(resolve => setTimeout(resolve, pause))
    signal?.throwIfAborted()
  }
  return send()
}
