import { memo, type ReactNode } from 'react'
import { friendlyTime, hostSettings, NavigationBar, NoData, Popup, StateView } from '@/corekit'
import type { Topic, TopicPost } from '@/services/interactive'
import { Avatar } from '../avatar/Avatar'
import { BarIcon } from '../bar/BarIcon'
import { CommentPlaceholder } from './CommentPlaceholder'
import { authorOf } from './CommentRow'
import { Composer } from './Composer'
import './reply-sheet.css'

interface ReplySheetProps {
  open: boolean
  /** The comment that is answered; its whole text stands in `children`. */
  comment: Topic | TopicPost | undefined
  children: ReactNode
  /** Nothing while they are on their way. */
  replies: readonly TopicPost[] | undefined
  renderReply: (reply: TopicPost) => ReactNode
  /** Account of the signed-in person, on whom the replies' rows depend. */
  viewer: number | undefined
  failure?: string
  onRetry: () => void
  /** The back key only hides the sheet, so that a slip of the thumb costs no text. */
  onHide: () => void
  onClose: () => void
  text: string
  onType: (text: string) => void
  onSend: () => unknown
  maxLength: number
}

/** One comment with all its replies, and a line to answer. */
export function ReplySheet({ comment, replies, failure, onClose, ...props }: ReplySheetProps) {
  const hasArrow = hostSettings.client.showheader
  const content = () => {
    if (replies?.length) return <Replies replies={replies} renderReply={props.renderReply} viewer={props.viewer} />
    if (failure) return <StateView kind="failed" text={failure} action="重新加载" onAction={props.onRetry} />
    return replies ? <NoData text="暂无评论" /> : <CommentPlaceholder rows={2} />
  }
  return (
    <Popup open={props.open} onClose={props.onHide} maskClosable={false} className="reply-sheet">
      <NavigationBar
        left={hasArrow && <NavigationBar.Back onBack={onClose} />}
        right={!hasArrow && <BarIcon name="x" label="关闭" onClick={onClose} />}
      >
        评论详情
      </NavigationBar>
      <div className="reply-sheet-body">
        {comment && (
          <div className="reply-sheet-comment">
            <div className="reply-sheet-author">
              <Avatar path={comment.ImgUrl} size={40} />
              <span className="one-line reply-sheet-name">{authorOf(comment)}</span>
              <time>{friendlyTime(comment.InputTime)}</time>
            </div>
            {props.children}
          </div>
        )}
        <h2 className="card-title reply-sheet-title">全部回复</h2>
        <div className="reply-sheet-replies">{content()}</div>
      </div>
      <Composer
        value={props.text}
        onChange={props.onType}
        onSend={props.onSend}
        invitation="回复..."
        placeholder="回复..."
        maxLength={props.maxLength}
        keyboardHook="setHeightComment"
        canClear
        isShown={props.open}
      />
    </Popup>
  )
}

/** Hundreds of rows, maybe: they aren't drawn anew with every letter that is typed below them. */
const Replies = memo(
  ({ replies, renderReply }: Pick<ReplySheetProps, 'renderReply' | 'viewer'> & { replies: readonly TopicPost[] }) =>
    replies.map(renderReply),
  (before, next) =>
    before.viewer === next.viewer &&
    before.replies.length === next.replies.length &&
    next.replies.every((reply, i) => reply === before.replies[i]),
)
