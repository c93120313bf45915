/*
 * Reads the posts of the current park, newest first, five to a page, and keeps the filter for
 * followed people next to them. The follow and like effects are mixed in, because the posts shown
 * from this model offer both.
 */
import { app } from '@/corekit'
import { currentPark } from '@/session/park'
import { followEffects } from '../follow'
import { loadPosts, type PostList } from '../post/postList'
import '@/session/user.model'

interface Feed extends PostList {
  /** Only the posts of people whom the person follows. */
  IsFollow: boolean
}

/** The newest posts of the park. */
const model = app.model({
  namespace: 'Newesttopicdetails',
  state: { IsFollow: false } as Feed,
  effects: {
    ...followEffects,
    async getCircleTopic({ PageIndex, pages }: { PageIndex: number; pages?: number }, fx) {
      // The filter is either true or left undefined: with false in the state, no wish about
      // follows is expressed.
      const query = {
        PageIndex,
        PageSize: 5,
        ImageType: 'Image',
        ChildImageType: 'Image',
        IsFollow: fx.state.IsFollow || undefined,
        OrderBy: 'Topic.InputTime Desc',
        ParkID: currentPark().ParkID,
      }
      await loadPosts(fx, query, pages)
    },
    /** Loads anew all that is shown. */
    async getCircleTopicTwo(_, fx) {
      // With three pages shown, this asks for pages = 3 starting at page 1, so the reader's list
      // doesn't shrink.
      await fx.put({ type: 'getCircleTopic', PageIndex: 1, pages: fx.state.CurrentPage })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    Newesttopicdetails: typeof model
  }
}
