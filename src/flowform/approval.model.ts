import { app, type ListState, type PageRequest } from 'corekit'
import type { StateVM } from 'services/stateFlow'
import { workFlowService, type FlowCatalogue } from 'services/workFlow'

/** What is to be done now; the server's lists know others. */
const TO_DO = 1
const APPROVALING = 20
const ALL: FlowCatalogue = { ID: -1, CatalogueName: '全部' }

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
    async getMyWaitTasks({ data }: { data?: PageRequest }, fx) {
      await fx.page<StateVM>(() => workFlowService.getMyWaitTasks({ Flag: TO_DO, ...data }))
    },

    async getStates({ data }: { data?: PageRequest }, fx) {
      await fx.page<StateVM>(() => workFlowService.getStates({ ...data }))
    },

    async getCatalogues(_: object, fx) {
      const catalogues = await workFlowService.getFlowCatalogues({ UnitID: localStorage.getItem('UnitID') })
      fx.input({ catalogues: [...(catalogues ?? []), ALL] })
    },
  },
})

declare module 'corekit' {
  interface Models {
    orvaneapproval: typeof model
  }
}
