import { Skeleton } from 'antd-mobile'
import './post-placeholder.css'

/** Grey shapes of posts. */
export const PostPlaceholder = () => (
  <div aria-hidden="true">
    {[1, 2, 3, 4, 5].map(row => (
      <div key={row} className="card post-waiting">
        <Skeleton animated className="post-waiting-avatar" />
        <Skeleton animated className="post-waiting-name" />
        <Skeleton animated className="post-waiting-text" />
        <Skeleton animated className="post-waiting-foot" />
      </div>
    ))}
  </div>
)
