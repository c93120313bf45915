import { beginWrite, ServiceError } from '@/corekit'
import { stateFlowFlowProcessService, type StateVM } from '@/services/stateFlow'
import { asText } from './record/control'
import { savedForm } from './record/savedForm'

type Read = Pick<StateVM, 'State'>

export const MOVED = '该申请的状态已变更，请刷新后重试'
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

/** Reads a state before a step with it, and refuses the step for the reason that is found. What is shown is read anew then. */
async function recheck({ State }: Read, findReason: (now: Read) => string | undefined): Promise<void> {
  const end = beginWrite()
  let reason: string | undefined
  try {
    reason = findReason(await stateFlowFlowProcessService.getState({ StateID: State.ID }))
  } finally {
    end(reason !== undefined)
  }
  if (reason) throw new ServiceError(reason, { write: true })
}

export const refuseMoved = (read: Read) => recheck(read, now => (newsOf(now, read) === MOVED ? MOVED : undefined))

/**
 * A step with a form that somebody else has changed would undo the change, and was decided without it. What goes out,
 * `FormData`, may be there already after a lost answer; of a state that has moved on the server tells by itself.
 */
export const refuseRewritten = (read: Read, FormData: string) =>
  recheck(read, now => {
    const isNews = newsOf(now, read) === REWRITTEN && newsOf(now, { State: { ...read.State, FormData } }) === REWRITTEN
    return isNews ? REWRITTEN : undefined
  })
