import type { Topic } from '@/services/interactive'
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
export function FeedPost({ viewer, ...props }: FeedPostProps) {
  const { post, page } = props
  return (
    <PostCard
      {...props}
      onOpenAuthor={post.InputerID ? () => page.goTo(`home/${post.InputerID}`) : undefined}
      action={<FollowAuthorButton post={post} page={page} viewer={viewer} />}
    />
  )
}
