/*
 * Carries out what a handler does with a form: each effect calls a service, then either puts the
 * answer into the shared state or tells its caller through a callback. A callback runs only once
 * the service has answered; a failed call rejects the effect and skips it. Returning and sending
 * work on the form in the state and first compare it with what the server holds, while the simpler
 * effects pass on what they are given.
 */
import type { Fx, Id } from '@/corekit'
import { myDictService } from '@/services/myDict'
import { stateFlowFlowProcessService, type FlowTask } from '@/services/stateFlow'
import { tagService, type Tag } from '@/services/tag'
import { workFlowService } from '@/services/workFlow'
import { chosenUnit } from '@/session/unit'
import type { FormState } from './formEffects'
import { signedOpinions } from './handling'
import { newsOf, unlessRewritten } from './outdated'
import { requestTo, type SendState } from './sendEffects'

export interface HandlingState extends SendState {
  /** What the person has to say about a return. */
  content?: string
  /**
   * Absent until the server has answered, which differs from `false`.
   */
  isCanRecover?: boolean
  relateFiles?: unknown
  logs?: unknown
  dicts?: object[]
  tags?: Tag[]
}

type HandlingFx = Fx<FormState & HandlingState>
interface Request {
  data: object
  callback?: (isDone: true) => void
}

/**
 * Worked out for each request, so a unit chosen later counts from the next one on. Without a unit
 * it gives null, which JSON keeps, whereas it would drop undefined.
 */
const unitID = () => chosenUnit().UnitID ?? null

/** What those do who handle a form in an office. */
export const handlingEffects = {
  async returnState({ task, callback }: { task: FlowTask; callback: () => void }, fx: HandlingFx) {
    const { form, content = '' } = fx.state
    if (!form) return
    const { ID: StateID, FormData = '' } = form.State
    const request = { StateID, TaskID: task.ID, Remarks: content, FormData }
    // The request is handed over as a function, so that it starts only when `unlessRewritten`
    // calls it. `FormData` is the text in `form.State`, not the record that is being filled in.
    await unlessRewritten(form, FormData, () => stateFlowFlowProcessService.returnState(request))
    callback()
  },

  async circulateState(
    { circulators, callback }: { circulators: readonly { ID: Id }[]; callback: () => void },
    fx: HandlingFx,
  ) {
    const StateID = fx.state.form?.State.ID
    // Without a form nothing is sent, and the callback doesn't run either.
    if (!StateID) return
    await stateFlowFlowProcessService.circulateState({ StateID, Circulators: [...circulators], UnitID: unitID() })
    callback()
  },

  async countersignConfirmState({ data, callback }: Request, _fx: HandlingFx) {
    // `UnitID` stands after the spread, so it replaces one that `data` may bring.
    await stateFlowFlowProcessService.countersignConfirmState({ ...data, UnitID: unitID() })
    callback?.(true)
  },

  async circulateConfirmState({ data, callback }: { data: Id; callback?: Request['callback'] }, _fx: HandlingFx) {
    await stateFlowFlowProcessService.circulateConfirmState(data)
    callback?.(true)
  },

  async recoverNode({ data, callback }: Request, _fx: HandlingFx) {
    // This leaves `isCanRecover` in the state as it was; the effect below has to run again for a
    // new answer.
    await workFlowService.recoverState(data)
    callback?.(true)
  },

  async isCanRecover({ data }: { data: Id }, fx: HandlingFx) {
    fx.input({ isCanRecover: await workFlowService.isCanRecover(data) })
  },

  async getRelateFiles({ data }: { data: { StateID: Id } }, fx: HandlingFx) {
    fx.input({ relateFiles: await stateFlowFlowProcessService.getRelateFiles(data) })
  },

  async getTaskLogs({ data }: { data: Id }, fx: HandlingFx) {
    fx.input({ logs: await workFlowService.getTaskLogs(data) })
  },

  async getDict(_: object, fx: HandlingFx) {
    fx.input({ dicts: await myDictService.getAll() })
  },

  async getTag({ data }: { data: string }, fx: HandlingFx) {
    fx.input({ tags: await tagService.getTagByTagClass(data) })
  },

  /** Hands the form on to the chosen people. `failCallback`: it has moved on since it was opened, or says something else. */
  async sendState(
    action: { successCallback: (answer: unknown) => void; failCallback: (hasMoved: true) => void },
    fx: HandlingFx,
  ) {
    const { form, route, approvals = [] } = fx.state
    if (!form || !route) return
    // Asked for right before sending, because the form in the state may have been open for long.
    // This also marks it as read.
    const now = await stateFlowFlowProcessService.getState({ StateID: form.State.ID, MarkAsRead: true })
    if (newsOf(now, form)) return action.failCallback(true)
    // Taken from the same form that was just compared: opinions go with `SignFlag` 0, signatures
    // with 1.
    const Opinions = signedOpinions(form)
    const request = requestTo({ form, route, approvals, FormData: form.State.FormData ?? '' })
    // With no approvals this is `false`; otherwise it is the list from `requestTo`, even if that
    // is empty. It must follow the spread below to replace the list in `request`.
    const Approvers = approvals.length > 0 && request.Approvers
    action.successCallback(await stateFlowFlowProcessService.sendState({ ...request, Approvers, Opinions }))
  },
}
