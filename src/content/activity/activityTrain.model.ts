import { app, type PagedResult } from '@/corekit'
import type { Activity } from '@/services/activity'
import { parkCatalogueService } from '@/services/park'
import type { Sorting } from './sorting'

/** The catalogue of the trainings in this installation, until the server has named it. */
const TRAININGS = Number(import.meta.env.VITE_TRAINING_CATALOGUE) || 2393474091450431

/** What the list of trainings keeps from one visit to the next. */
const model = app.model({
  namespace: 'activityTrain',
  shared: true,
  state: { catalogueID: TRAININGS, descending: [true, true, true, true] } as {
    catalogueID: number
    descending: Sorting['descending']
    /** Shown until the new ones have come. */
    last?: PagedResult<Activity> & { parkID?: string }
  },
  effects: {
    async getCateByCode({ data }: { data: string }, fx) {
      const catalogue = await parkCatalogueService.getCateByCode(data)
      if (catalogue) fx.input({ catalogueID: catalogue.ID })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    activityTrain: typeof model
  }
}
