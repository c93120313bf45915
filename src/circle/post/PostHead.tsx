import type { ReactNode } from 'react'
import { PersonLabel } from '@/components/avatar/PersonLabel'
import { CardName } from '@/components/card/CardName'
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
  const name = post.Inputer || '网站会员'
  return (
    <div className="post-head">
      <div className="post-author">
        <PersonLabel picture={post.ImgUrl} size={40} line={detail}>
          {onOpen ? <CardName onOpen={onOpen}>{name}</CardName> : <b className="item-title one-line">{name}</b>}
        </PersonLabel>
      </div>
      {children}
    </div>
  )
}
