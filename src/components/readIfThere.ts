import { ServiceError } from '@/corekit'

/** What a service reads; null if the record was deleted. */
export async function readIfThere<Row>(read: Promise<Row | undefined>): Promise<Row | null> {
  try {
    return (await read) ?? null
  } catch (error) {
    if (error instanceof ServiceError && error.status === 404) return null
    throw error
  }
}
