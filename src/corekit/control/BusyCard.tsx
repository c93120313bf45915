import './busy-card.css'

/** Says that something is under way, over the page that waits for it. */
export function BusyCard({ text = '加载中' }: { text?: string }) {
  return (
    <div className="busy" role="status">
      <div className="busy-card">
        <span className="busy-spin" />
        {text}
      </div>
    </div>
  )
}
