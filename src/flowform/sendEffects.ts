import { addDays, formatDate, type Fx } from '@/corekit'
import {
  stateFlowFlowProcessService,
  type FlowRoute,
  type RouteApprover,
  type SendStateRequest,
  type StateRoute,
  type StateVM,
} from '@/services/stateFlow'
import { chosenUnit } from '@/session/unit'
import type { FormState } from './formEffects'
import { flowFormOf } from './record/submission'

/** Stands for "nobody": the application ends there. */
const END: RouteApprover = { ID: 0, Avatar: 'J', RealName: '结束', UserName: '结束' }

const USUAL_DAYS = 3

/** The last moment of the day by which a step has to be done. */
export const getLimitTime = (days: number | undefined): string =>
  `${formatDate(addDays(new Date(), days || USUAL_DAYS))} 23:59:00`

export interface SendState {
  routes?: StateRoute[]
  route?: FlowRoute
  approvals?: RouteApprover[]
  circulators?: { ID: number }[]
  isMultiplyNode?: boolean
}

/** Who handles the next step, where that is beyond doubt. */
export function onlyApprovers({ CurrentNode }: StateVM, { Route, Approvers }: StateRoute): RouteApprover[] {
  if (Route?.RouteName.includes('结束')) return [END]
  const candidates = Approvers?.Items ?? []
  const [preset, ...others] = CurrentNode?.DefaultApprover?.Users ?? []
  if (preset && !others.length && candidates.some(({ ID }) => ID === preset.ID)) return [preset]
  return candidates.length === 1
    ? candidates.map(candidate => ({ ...candidate, Name: candidate.RealName, Code: candidate.UserName }))
    : []
}

interface Sent {
  form: StateVM
  route: FlowRoute
  approvals: RouteApprover[]
  FormData: string
}

/** Hands a form on along a route, to those who were chosen. */
export const requestTo = ({ form, route, approvals, FormData }: Sent): SendStateRequest => ({
  StateID: form.State.ID,
  FormData,
  RouteID: route.RouteID,
  Approvers: approvals[0]?.ID === END.ID ? [] : approvals,
  Circulators: [],
  Importance: 0,
  IsFavorite: false,
  LimitTime: getLimitTime(form.CurrentNode?.LimitDays),
  UnitID: chosenUnit().UnitID ?? null,
})

type SendFx = Fx<FormState & SendState>

/** Hands a form on to people of one's choice. The pages move it along routes instead, for which the server chooses. */
export const sendEffects = {
  async getStateRouter({ data }: { data: { StateID: number; FormData: string } }, fx: SendFx) {
    const UnitID = chosenUnit().UnitID ?? null
    const routes = await stateFlowFlowProcessService.getStateRoutes({ PageSize: 100, UnitID, ...data })
    const first = routes?.[0]
    const { form } = fx.state
    fx.input({ routes, route: first?.Route, approvals: first && form ? onlyApprovers(form, first) : [] })
  },

  async isMultiplyNode({ data }: { data?: { StateID: number } }, fx: SendFx) {
    fx.input({ isMultiplyNode: await stateFlowFlowProcessService.isMultiplyNode(data) })
  },

  async submit({ successCallback }: { successCallback: (answer: unknown) => void }, fx: SendFx) {
    const { form, record, route, approvals = [], circulators = [], numbers = [] } = fx.state
    if (!form || !record || !route) return
    const FormData = JSON.stringify(flowFormOf(form, record))
    const request = requestTo({ form, route, approvals, FormData })
    successCallback(
      await stateFlowFlowProcessService.sendState({ ...request, Circulators: circulators, Numbers: numbers }),
    )
  },
}
