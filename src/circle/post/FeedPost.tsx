import type { Topic } from 'services/interactive'
import type { FollowPage } from '../follow'
import { FollowAuthorButton } from './FollowAuthorButton'
import { PostCard } from './PostCard'

interface FeedPostProps {
  post: Topic
  lines: number
  page: FollowPage
  /** Account of the signed-in person, once it is known. */
  viewer: number | undefined
}

/** A post among those of many people, whose authors can be looked up and followed. */
export const FeedPost = ({ viewer, ...props }: FeedPostProps) => (
  <PostCard
    {...props}
    onOpenAuthor={() => props.page.goTo(`home/${props.post.InputerID}`)}
    action={<FollowAuthorButton post={props.post} page={props.page} viewer={viewer} />}
  />
)
