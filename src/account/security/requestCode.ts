import type { StartCountdown } from '@/corekit'

/** Has a code sent. When that fails the countdown ends, so that the person can ask again at once. */
export async function requestCode(start: StartCountdown, send: () => Promise<unknown>): Promise<void> {
  const stop = start()
  try {
    await send()
  } catch (error) {
    stop()
    throw error
  }
}
