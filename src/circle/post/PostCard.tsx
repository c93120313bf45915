import type { ReactNode } from 'react'
import { Icon } from '@/components/icon/Icon'
import { LikeButton } from '@/components/mark/LikeButton'
import { friendlyTime, PlainText, shake } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { likePost, type FollowPage } from '../follow'
import './post-card.css'
import { PostHead } from './PostHead'
import { PostPictures } from './PostPictures'

interface PostCardProps {
  post: Topic
  /** Longer texts are cut. */
  lines: number
  /** The page that lists it. */
  page: FollowPage
  /** What can be done at the right of the author. */
  action?: ReactNode
  /** Absent where all posts are of the same person. */
  onOpenAuthor?: () => void
}

/** A post in a list: author, text, pictures, counts. */
export function PostCard({ post, lines, page, action, onOpenAuthor }: PostCardProps) {
  const { CompanyName, ContentHTML, InputTime, Replies = 0 } = post
  const like = (isLiked: boolean) => {
    shake()
    return likePost(page, post, isLiked)
  }
  return (
    <article className="card post">
      <PostHead post={post} detail={CompanyName} onOpen={onOpenAuthor}>
        {action}
      </PostHead>
      <button
        type="button"
        className="post-text"
        aria-label={ContentHTML ? undefined : '查看动态'}
        onClick={() => page.goTo(`topic/${post.ID}`)}
      >
        <PlainText text={ContentHTML} lines={lines} />
      </button>
      <PostPictures paths={post.ImgUrls} />
      <div className="post-foot">
        <time>{friendlyTime(InputTime)}</time>
        <span className="post-replies" aria-label={`评论 ${Replies}`}>
          <Icon name="chat-circle-dots" size={16} />
          {Replies}
        </span>
        <LikeButton inline record={post} onTap={like} />
      </div>
    </article>
  )
}
