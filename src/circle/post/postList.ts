import type { Fx, PagedResult, PageRequest } from 'corekit'
import { interactiveTopicService, type Topic } from 'services/interactive'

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
    () =>
      interactiveTopicService.getPaged({
        ...query,
        BindTableName: 'STDCircle',
        IsValid: true,
        PageSize: query.PageSize * pages,
      }),
    { pages },
  )
