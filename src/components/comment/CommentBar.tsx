import { useRef, type ReactNode, type RefObject } from 'react'
import { shake } from '@/corekit'
import { MarkButton } from '../mark/MarkButton'
import { Composer } from './Composer'

interface CommentBarProps {
  text: string
  onType: (text: string) => void
  onSend: () => unknown
  maxLength: number
  /** Counts; their names stand there until they have come. */
  comments: number | undefined
  likes: number | undefined
  isLiked: boolean
  onLike: () => unknown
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

  const like = () => {
    shake()
    return props.onLike()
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
      <MarkButton
        icon={props.isLiked ? 'thumbs-up-fill' : 'thumbs-up'}
        label="点赞"
        text={props.likes ?? '点赞'}
        isOn={props.isLiked}
        onTap={like}
      />
      {props.children}
    </Composer>
  )
}
