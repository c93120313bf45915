import { app, type ListState } from '@/corekit'
import { institutionService, type Organization } from '@/services/institution'
import { tagService, type Tag } from '@/services/tag'
import { myCertifyEffects, type Standing } from '@/session/myCertify.model'
import { CITIES, TYPES } from '../serviceTypes'
import { institutionQuery } from './institutionQuery'

interface MarketState extends ListState, Standing {
  Items?: Organization[]
  /** The chosen service type: a tag's id, empty for all. */
  csfwId?: string
  tags?: Tag[]
  /** Whether it has been asked how the person's company stands to the marketplace, with or without an answer. */
  isStandingKnown?: boolean
}

/** The institutions of the park, and whether the person's company may become one. */
const model = app.model({
  namespace: 'market',
  state: {} as MarketState,
  effects: {
    ...myCertifyEffects,
    /** Nothing is counted here. */
    GetAdminModule() {},

    async getStanding(_: object, fx) {
      const types = ['getMember', 'getMarketApplyDetail', 'getInstitution'] as const
      await Promise.allSettled(types.map(type => fx.put({ type })))
      fx.input({ isStandingKnown: true })
    },

    async getTags(_: object, fx) {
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
