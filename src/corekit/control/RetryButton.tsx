import './retry-button.css'

/** In place of something that couldn't be read, or below what is there. */
export const RetryButton = ({ onRetry }: { onRetry: () => void }) => (
  <button type="button" className="retry-button" onClick={onRetry}>
    加载失败，点击重试
  </button>
)
