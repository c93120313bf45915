import { app, type Id } from '@/corekit'
import { tagService } from '@/services/tag'
import { TYPES } from '../serviceTypes'
import { directEffects, emptyApplication } from './directApplication'

const model = app.model({
  namespace: 'marketApply',
  state: { ...emptyApplication },
  effects: {
    ...directEffects,
    /** The type of the list that the person came from is chosen already. */
    async GetTagByTagClass({ id }: { id: Id }, fx) {
      const tags = (await tagService.getTagByTagClass(TYPES)) || []
      fx.input({ tags, tag: fx.state.tag ?? tags.find(({ ID }) => ID === Number(id)) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    marketApply: typeof model
  }
}
