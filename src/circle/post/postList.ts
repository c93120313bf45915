import type { Fx, PagedResult, PageRequest } from '@/corekit'
import { interactiveTopicService, type Topic } from '@/services/interactive'

/** A list of posts, as the feed and a circle keep it. */
export interface PostList extends PagedResult<Topic> {
  /** The person has published a post from a page above. */
  hasNewPost?: boolean
}

interface PostQuery extends PageRequest {
  PageIndex: number
  PageSize: number
}

/** Loads a page of posts, or several pages in one request. */
export const loadPosts = (fx: Fx<PostList>, query: PostQuery, pages = 1) =>
  fx.page(
    async () => {
      const answer = await interactiveTopicService.getPaged({
        ...query,
        BindTableName: 'STDCircle',
        IsValid: true,
        PageSize: query.PageSize * pages,
      })
      if (query.PageIndex === 1) return answer
      // New posts have pushed some that are shown already on to this page.
      const shown = new Set((fx.state.Items || []).map(({ ID }) => ID))
      return { ...answer, Items: (answer.Items || []).filter(({ ID }) => !shown.has(ID)) }
    },
    { pages },
  )
