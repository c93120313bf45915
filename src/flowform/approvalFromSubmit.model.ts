import { app, Refusal, type Id } from '@/corekit'
import {
  stateFlowFlowProcessService,
  type FlowRoute,
  type FlowState,
  type StateVM,
  type TransitStateRequest,
} from '@/services/stateFlow'
import { refuseMoved, unlessRewritten } from './outdated'
import { routesFrom } from './routeList'

/** What is open to a state, and the way along it. */
const model = app.model({
  namespace: 'orvaneapprovalFromSubmit',
  state: {} as {
    routeList?: readonly FlowRoute[]
    /** Routes of one name share a button, since the form decides between them. */
    isGrouped?: boolean
    /** Where the owner of the buttons has only named the state. */
    stateData?: StateVM
  },
  effects: {
    async getState({ data, callback }: { data: { StateID: Id }; callback?: (stateData: StateVM) => void }, fx) {
      const stateData = await stateFlowFlowProcessService.getState(data)
      fx.input({ stateData })
      callback?.(stateData)
      await fx.put({ type: 'getRouteList', stateData })
    },

    /** Where routes have conditions, the server says which there are. */
    async getRouteList({ stateData }: { stateData: StateVM }, fx) {
      const candidates = routesFrom(stateData)
      if (!candidates.some(({ PostConditions }) => PostConditions?.length)) {
        return fx.input({ routeList: candidates, isGrouped: false })
      }
      const { ID: StateID, FormData } = stateData.State
      const open = await stateFlowFlowProcessService.getStateRoutes({ StateID, FormData: FormData ?? '' })
      // The process tells more of a route than this answer may.
      const routeList = open?.map(route => ({
        ...route,
        ...candidates.find(({ RouteID }) => RouteID === route.RouteID),
      }))
      fx.input({ routeList, isGrouped: true })
    },

    /** Which of several routes the form opens; `callback` gets nothing when that isn't exactly one. */
    async chooseRoute(
      action: { read: StateVM; form: string; routes: readonly FlowRoute[]; callback: (route?: FlowRoute) => unknown },
      _fx,
    ) {
      const { read, form, routes, callback } = action
      const request = { StateID: read.State.ID, FormData: form, IsPreCondition: false } as const
      const open = await stateFlowFlowProcessService.getStateRoutes(request)
      const [only, ...others] = routes.filter(({ RouteID }) => open?.some(route => route.RouteID === RouteID))
      const chosen = others.length ? undefined : only
      if (!chosen) await refuseMoved(read)
      await callback(chosen)
    },

    /** `read`: the state as the person has read it. */
    async transitState({ read, data, place, callback }: Transit, _fx) {
      const moved = await unlessRewritten(read, data.FormData, () =>
        stateFlowFlowProcessService.transitState(data, place),
      )
      if (!moved) throw new Refusal('操作失败，请稍后重试')
      await callback(moved)
    },
  },
})

interface Transit {
  read: StateVM
  data: TransitStateRequest
  /** The list in which people find the application. */
  place?: string
  callback: (moved: { State?: FlowState }) => unknown
}

declare module '@/corekit' {
  interface Models {
    orvaneapprovalFromSubmit: typeof model
  }
}
