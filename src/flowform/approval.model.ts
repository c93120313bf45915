import { app, type ListState, type PageRequest } from '@/corekit'
import type { StateVM } from '@/services/stateFlow'
import { workFlowService, type FlowCatalogue } from '@/services/workFlow'
import { chosenUnit } from '@/session/unit'

/** What is to be done now; the server's lists know others. */
const TO_DO = 1
/** `status` of what is under way, and of what is over. */
const APPROVALING = 20
const FINISH = -10
const NOTHING = { Items: [], hasMore: false }
const ALL: FlowCatalogue = { ID: -1, CatalogueName: '全部' }

/** Whether there is anything in a list, as far as is known; false spares the request. */
interface Known {
  /** What waits for the person. */
  allHaveData_TODO?: boolean
  /** What the person has begun: under way, and over. */
  allHaveData_MYSTART1?: boolean
  allHaveData_MYSTART2?: boolean
  /** What the person has handled. */
  allHaveData_MYHAND?: boolean
}

interface TaskState extends ListState {
  readonly Items?: StateVM[]
  status: number
  catalogueId: number
  catalogues?: FlowCatalogue[]
}

/** The forms that wait for somebody, or that somebody has begun. */
const model = app.model({
  namespace: 'orvaneapproval',
  state: { status: APPROVALING, catalogueId: ALL.ID } as TaskState,
  effects: {
    async getMyWaitTasks({ data, allHaveData_TODO = true }: Known & { data?: PageRequest }, fx) {
      if (!allHaveData_TODO) return fx.input(NOTHING)
      await fx.page<StateVM>(() => workFlowService.getMyWaitTasks({ Flag: TO_DO, ...data }))
    },

    async getStates({ data, ...known }: Known & { data?: PageRequest }, fx) {
      const status = Number(data?.status)
      const hasData =
        status === APPROVALING
          ? known.allHaveData_MYSTART1
          : status === FINISH
            ? known.allHaveData_MYSTART2
            : known.allHaveData_MYHAND
      if (hasData === false) return fx.input(NOTHING)
      await fx.page<StateVM>(() => workFlowService.getStates({ ...data }))
    },

    async getCatalogues(_: object, fx) {
      const catalogues = await workFlowService.getFlowCatalogues({ UnitID: chosenUnit().UnitID ?? null })
      fx.input({ catalogues: [...(catalogues ?? []), ALL] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvaneapproval: typeof model
  }
}
