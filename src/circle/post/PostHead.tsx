import type { ReactNode } from 'react'
import { Avatar } from '@/components/avatar/Avatar'
import type { Topic } from '@/services/interactive'
import './post-head.css'

interface PostHeadProps {
  post: Topic
  /** Below the name. */
  detail: ReactNode
  /** Opens the author's home. */
  onOpen?: () => void
  /** What can be done at the right. */
  children?: ReactNode
}

/** Who has written a post. */
export function PostHead({ post, detail, onOpen, children }: PostHeadProps) {
  const Author = onOpen ? 'button' : 'div'
  return (
    <div className="post-head">
      <Author className="post-author" {...(onOpen && { type: 'button', onClick: onOpen })}>
        <Avatar path={post.ImgUrl} size={40} />
        <span className="post-author-texts">
          <b>{post.Inputer || '网站会员'}</b>
          <span>{detail}</span>
        </span>
      </Author>
      {children}
    </div>
  )
}
