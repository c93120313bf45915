import { beginWrite, getToken, history, insist, Refusal, signInEnded, type Id } from '@/corekit'
import { MOVED, stateFlowFlowProcessService, type StateVM } from '@/services/stateFlow'
import { asText } from './record/control'
import { savedForm } from './record/savedForm'

type Read = Pick<StateVM, 'State'>

const REWRITTEN = '该申请的内容已变更，请查看后重试'

export const placeOf = (state: Read | undefined) => state && `${state.State.ID} ${state.State.CurNodeID}`

/** What people have written into a form, whatever else the server keeps with it. */
const contentOf = (state: Read): string =>
  (savedForm(state).Controls ?? [])
    .map(({ ControlCode, Value, HidValue }) => JSON.stringify([ControlCode, asText(Value), asText(HidValue)]))
    .sort()
    .join()

/** What has become of an application since somebody has read it, in words; nothing if it is still the same. */
export function newsOf(now: Read, read: Read): string | undefined {
  if (placeOf(now) !== placeOf(read)) return MOVED
  return contentOf(now) === contentOf(read) ? undefined : REWRITTEN
}

/** Milliseconds for which a state is looked for again. */
const PATIENCE = 10_000

/** Whoever has left the form by the time that the network fails can't take the step once more, so it waits for the network. */
async function look(StateID: Id): Promise<Read> {
  const { location } = history
  const person = getToken()?.uid
  // The step would be taken in the name of whoever has signed in since.
  const demandSender = () => {
    if (getToken()?.uid !== person) throw signInEnded(true)
  }
  const read = async () => {
    demandSender()
    const now = await stateFlowFlowProcessService.getState({ StateID })
    demandSender()
    return now
  }
  try {
    return await read()
  } catch (error) {
    // Another location is a new one also where somebody has come back to the same address.
    if (history.location === location) throw error
    return insist(read, PATIENCE)
  }
}

/** Reads a state before a step with it, and refuses the step for the reason that is found. What is shown is read anew then. */
async function step<T>(
  read: Read,
  findReason: (now: Read) => string | undefined,
  go?: () => Promise<T>,
): Promise<T | undefined> {
  // Both requests are one write, whichever page the person has gone to before the second one.
  const { doubt, end } = beginWrite()
  // Where nothing is to follow, what was typed would be lost.
  if (!go) doubt()
  let reason: string | undefined
  try {
    reason = findReason(await look(read.State.ID))
    if (reason) throw new Refusal(reason)
    doubt()
    return await go?.()
  } finally {
    end(reason !== undefined)
  }
}

export const refuseMoved = (read: Read): Promise<unknown> =>
  step(read, now => (newsOf(now, read) === MOVED ? MOVED : undefined))

/**
 * A step with a form that somebody else has changed would undo the change, and was decided without it. What goes out,
 * `FormData`, may be there already after a lost answer; of a state that has moved on the server tells by itself.
 */
export function unlessRewritten<T>(read: Read, FormData: string, go: () => Promise<T>): Promise<T | undefined> {
  const sent = { State: { ...read.State, FormData } }
  const isNews = (now: Read) => [read, sent].every(known => newsOf(now, known) === REWRITTEN)
  return step(read, now => (isNews(now) ? REWRITTEN : undefined), go)
}
