import { demandPerson, getToken, type Id } from '@/corekit'
import { currentPark } from './park'

/**
 * Remembers who asks and for which park. The returned test says whether the answer may still be shown: meanwhile the
 * person may have switched the park, signed in or out.
 */
export function stillWanted(parkID: Id | undefined = currentPark().ParkID): () => boolean {
  const person = getToken()?.uid
  return () => {
    const { ParkID } = currentPark()
    return getToken()?.uid === person && (!ParkID || Number(ParkID) === Number(parkID))
  }
}

/**
 * Asks for what only a person has. Whoever isn't signed in, or no longer, has no answer, not even "none"; for another person
 * or park it asks again.
 */
export async function askAsPerson<T>(ask: () => Promise<T>): Promise<T> {
  demandPerson()
  const isWanted = stillWanted()
  try {
    const answer = await ask()
    if (isWanted()) return answer
  } catch (error) {
    if (isWanted()) throw error
  }
  return askAsPerson(ask)
}
