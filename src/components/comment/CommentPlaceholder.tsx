import { Skeleton } from 'antd-mobile'
import './comment-row.css'

/** Grey shapes of comments. */
export const CommentPlaceholder = ({ rows = 3 }: { rows?: number }) => (
  <div aria-hidden="true">
    {Array.from({ length: rows }, (_, i) => (
      <div key={i} className="comment-row comment-waiting">
        <Skeleton animated />
        <div className="comment-row-main">
          <Skeleton animated />
          <Skeleton animated />
        </div>
      </div>
    ))}
  </div>
)
