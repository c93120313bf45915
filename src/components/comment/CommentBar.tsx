import { useRef, type ReactNode, type RefObject } from 'react'
import { shake } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { LikeButton } from '../mark/LikeButton'
import { MarkButton } from '../mark/MarkButton'
import type { Work } from '../mark/useTurned'
import { Composer } from './Composer'

interface CommentBarProps {
  text: string
  onType: (text: string) => void
  onSend: () => unknown
  maxLength: number
  /** Until these have come, their names stand there. */
  comments: number | undefined
  likes: Pick<Topic, 'IsPraise' | 'PraisePoints'> | undefined
  /** Likes the record, or takes the like back if there is one. */
  onLike: (isLiked: boolean) => Work
  /** The page's scrolling container, and what stands above the comments in it. */
  scroll: RefObject<HTMLElement | null>
  scrollTop: RefObject<HTMLElement | null>
  /** The favourite button. */
  children: ReactNode
}

/** The foot of a page that people comment on: a line to write, the counts, the likes, the favourite. */
export function CommentBar({ text, onType, onSend, maxLength, scroll, scrollTop, ...props }: CommentBarProps) {
  const readingPlace = useRef<number>(undefined)

  /** To the comments, and with the next tap back to where the person was reading. */
  const jump = () => {
    shake()
    const container = scroll.current
    if (!container || !scrollTop.current) return
    const comments = scrollTop.current.getBoundingClientRect().top - container.getBoundingClientRect().top
    const top = readingPlace.current ?? container.scrollTop + comments
    readingPlace.current = readingPlace.current === undefined ? container.scrollTop : undefined
    container.scrollTo({ top, behavior: 'smooth' })
  }

  const like = (isLiked: boolean) => {
    shake()
    return props.onLike(isLiked)
  }

  return (
    <Composer
      value={text}
      onChange={onType}
      onSend={onSend}
      invitation="请输入您的评论"
      placeholder="评论..."
      maxLength={maxLength}
      keyboardHook="setHeightFooter"
    >
      <MarkButton icon="chat-circle-dots" label="评论" text={props.comments ?? '评论'} onTap={jump} />
      <LikeButton record={props.likes} onTap={like} />
      {props.children}
    </Composer>
  )
}
