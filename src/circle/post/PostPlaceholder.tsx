import { Skeleton } from 'antd-mobile'
import './post-placeholder.css'

/** Grey shapes of posts. */
export const PostPlaceholder = ({ rows = 5 }: { rows?: number }) => (
  <div aria-hidden="true">
    {Array.from({ length: rows }, (_, i) => (
      <div key={i} className="card post-waiting">
        <Skeleton animated className="post-waiting-avatar" />
        <Skeleton animated className="post-waiting-name" />
        <Skeleton animated className="post-waiting-text" />
        <Skeleton animated className="post-waiting-foot" />
      </div>
    ))}
  </div>
)
