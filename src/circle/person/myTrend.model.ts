/*
 * Loads a member's posts in one request of up to 9999 and deletes single ones. The effects shared
 * with other pages for following are mixed in.
 */
import { app, type PagedResult } from '@/corekit'
import { circleTopicService } from '@/services/circle'
import { interactiveTopicService, type Topic } from '@/services/interactive'
import { currentPark } from '@/session/park'
import { followEffects } from '../follow'

/** All posts of a member in the current park. */
const model = app.model({
  namespace: 'myTrend',
  state: {} as PagedResult<Topic>,
  effects: {
    ...followEffects,
    async getCircleTopic({ id }: { id: string }, fx) {
      const query = {
        IsParkAccount: false,
        PageIndex: 1,
        PageSize: 9999,
        BindTableName: 'STDCircle',
        InputerID: id,
        IsValid: true,
        IsUserDelete: false,
        ParkID: currentPark().ParkID,
      }
      await fx.page(() => circleTopicService.getPaged(query))
    },
    // The order matters: the callback reloads the list and must not run before the post is gone.
    // If the deletion fails, the callback is not reached. It is awaited, so the effect lasts until
    // the reload is done.
    async delTopic({ id, callback }: { id: number; callback: () => unknown }) {
      await interactiveTopicService.delete(id)
      await callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myTrend: typeof model
  }
}
