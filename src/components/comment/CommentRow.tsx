import type { ReactNode } from 'react'
import { callModal, friendlyTime, HtmlContent, isAuth, PlainText, Popover } from '@/corekit'
import type { Topic, TopicPost } from '@/services/interactive'
import { Avatar } from '../avatar/Avatar'
import { Icon } from '../icon/Icon'
import { LikeButton } from '../mark/LikeButton'
import type { Work } from '../mark/useTurned'
import './comment-row.css'

type Contribution = Topic | TopicPost

const SHOWN_REPLIES = 3

export const authorOf = ({ Inputer }: Contribution) => Inputer || '网站会员'

/** Replies that may be seen. The first floor is the comment itself. */
export const visibleReplies = (posts: readonly TopicPost[] | '' | undefined) =>
  (posts || []).filter(({ IsValid, Floor }) => IsValid && Floor !== 0)

interface CommentRowProps {
  entry: Contribution
  /** The text as the page wants it: `CommentText` or `PlainText`. */
  children: ReactNode
  /** Likes the entry, or takes the like back if there is one. */
  onLike: (isLiked: boolean) => Work
  /** Whether the signed-in person wrote it and so may delete it. */
  isOwn: boolean
  onDelete: () => unknown
  /** Oldest first; the row shows some of them. */
  replies?: readonly TopicPost[]
  onOpen?: () => void
}

/** A comment or a reply: author, text, likes, and what its author can do. */
export function CommentRow({ entry, children, onLike, isOwn, onDelete, replies = [], onOpen }: CommentRowProps) {
  return (
    <article className="comment-row">
      <Avatar path={entry.ImgUrl} size={36} />
      <div className="comment-row-main">
        <div className="comment-row-head">
          <span className="comment-row-name" onClick={onOpen}>
            {authorOf(entry)}
          </span>
          {'IsAuthorReply' in entry && entry.IsAuthorReply && <span className="comment-row-note">(管理员回复)</span>}
          {isAuth() && <LikeButton inline record={entry} onTap={onLike} />}
        </div>
        <div className="comment-row-text" onClick={onOpen}>
          {children}
        </div>
        <div className="comment-row-foot">
          {onOpen ? (
            <button type="button" onClick={onOpen}>
              {friendlyTime(entry.InputTime)} · 回复
            </button>
          ) : (
            <time>{friendlyTime(entry.InputTime)}</time>
          )}
          {isOwn && <DeleteMenu onDelete={onDelete} />}
        </div>
        {replies.length > 0 && (
          <button type="button" className="comment-row-replies" onClick={onOpen}>
            {replies.slice(0, SHOWN_REPLIES).map(reply => (
              <span key={reply.ID} className="comment-row-reply">
                <b>{authorOf(reply)}</b> ：{reply.Title || reply.ContentHTML}
              </span>
            ))}
            <span className="comment-row-all">-查看全部回复 {replies.length} 条</span>
          </button>
        )}
      </div>
    </article>
  )
}

const DeleteMenu = ({ onDelete }: { onDelete: () => unknown }) => (
  <Popover
    placement="bottom-end"
    actions={[
      {
        text: '删除',
        icon: <Icon name="shanchu" size={18} />,
        onTap: () => callModal('确定删除评论？', onDelete),
      },
    ]}
  >
    <button type="button" className="comment-row-more" aria-label="更多操作">
      <Icon name="more" size={20} />
    </button>
  </Popover>
)

/** Comments may hold the markup of an editor; their line feeds count as well. */
export const CommentText = ({ entry, isCut = false }: { entry: Contribution; isCut?: boolean }) => (
  <HtmlContent
    className={`comment-text ${isCut ? 'is-cut' : ''}`}
    html={(entry.ContentHTML || entry.Title)?.replaceAll('\n', '<br>')}
  />
)

export const ReplyText = ({ entry }: { entry: Contribution }) => <PlainText text={entry.ContentHTML || entry.Title} />
