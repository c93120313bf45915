import { isAuth } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { toggleFollow, type FollowPage } from '../follow'
import { OnOffButton } from '../OnOffButton'

interface FollowAuthorButtonProps {
  post: Topic
  page: FollowPage
  /** Account of the signed-in person, once it is known. */
  viewer: number | undefined
}

/** Follows the author of a post; nobody follows themselves. */
export function FollowAuthorButton({ post, page, viewer }: FollowAuthorButtonProps) {
  const { InputerID: ID, Inputer: name } = post
  if (!ID || (isAuth() && (viewer === undefined || viewer === ID))) return null
  return (
    <OnOffButton
      record={post}
      isOn={post.IsFollow}
      on="已关注"
      off="关注"
      onTap={(isFollowed, turn) => toggleFollow(page, { ID, name, isFollowed }, turn)}
    />
  )
}
