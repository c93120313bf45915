/*
 * Loads the service types and the pages of institutions into the market state. The list takes its
 * type from csfwId in the state, not from its arguments, so a new choice must be stored before
 * getInstitutionList is dispatched.
 */
import { app, type ListState } from '@/corekit'
import { institutionService, type Organization } from '@/services/institution'
import { tagService, type Tag } from '@/services/tag'
import { CITIES, TYPES } from '../serviceTypes'
import { institutionQuery } from './institutionQuery'

interface MarketState extends ListState {
  Items?: Organization[]
  /** The chosen service type: a tag's id, empty for all. */
  csfwId?: string
  tags?: Tag[]
}

/** The institutions of the park. */
const model = app.model({
  namespace: 'market',
  state: {} as MarketState,
  effects: {
    async getTags(_: object, fx) {
      // One request brings both tag classes, but this state keeps just the TYPES.
      const tags = await tagService.getTagMutiple({ tagClass: `${TYPES},${CITIES}` })
      fx.input({ tags: tags?.[TYPES] })
    },

    async getInstitutionList({ PageIndex, pages, key }: { PageIndex: number; pages?: number; key?: string }, fx) {
      const query = institutionQuery({ type: fx.state.csfwId, key, PageIndex, pages })
      await fx.page(() => institutionService.getPaged(query), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    market: typeof model
  }
}
