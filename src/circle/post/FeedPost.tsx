import { isAuth } from 'corekit'
import type { Topic } from 'services/interactive'
import { toggleFollow, type FollowPage } from '../follow'
import { OnOffButton } from '../OnOffButton'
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
  const { InputerID: ID, Inputer: name, IsFollow: isFollowed } = post
  const canFollow = !isAuth() || (viewer !== undefined && viewer !== ID)
  return (
    <PostCard
      {...props}
      onOpenAuthor={() => page.goTo(`home/${ID}`)}
      action={
        canFollow && (
          <OnOffButton
            isOn={isFollowed}
            on="已关注"
            off="关注"
            onTap={() => toggleFollow(page, { ID, name, isFollowed })}
          />
        )
      }
    />
  )
}
