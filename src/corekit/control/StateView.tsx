import { Button } from 'antd-mobile'
import type { ReactNode } from 'react'
import { waitAtButton } from '../waiting'
import './state-view.css'

interface StateViewProps {
  kind: 'empty' | 'failed'
  text: ReactNode
  /** Text of the button below, if the screen has one. */
  action?: string
  onAction?: () => void
}

/** Drawn by hand: the icons belong to the park's components, which this layer doesn't know. */
const DRAWINGS = {
  empty: (
    <>
      <path d="M32 44 44 24h40l12 20v36H32z" className="state-view-fill" />
      <path d="M32 44h18a14 14 0 0 0 28 0h18M32 44 44 24h40l12 20v36H32z" />
    </>
  ),
  failed: (
    <>
      <circle cx="64" cy="52" r="32" className="state-view-fill" />
      <circle cx="64" cy="52" r="32" />
      <path d="M64 34v22m0 12v1" />
    </>
  ),
}
const COLORS = { empty: 'color-0', failed: 'color-7' }

/** Milliseconds for which a further try counts as waited for. */
const PATIENCE = 10_000

/** What a page or list shows in place of data: nothing there, or failed. */
export function StateView({ kind, text, action, onAction }: StateViewProps) {
  const press = () => {
    if (kind === 'failed') setTimeout(waitAtButton(), PATIENCE)
    onAction?.()
  }
  return (
    <div className={`state-view ${COLORS[kind]}`} role={kind === 'failed' ? 'alert' : undefined}>
      <span className="state-view-mark">
        <svg viewBox="24 12 80 80" aria-hidden="true">
          {DRAWINGS[kind]}
        </svg>
      </span>
      <p>{text}</p>
      {action && (
        <Button color="primary" fill="outline" onClick={press}>
          {action}
        </Button>
      )}
    </div>
  )
}

/** A list or section without data: `StateView` in short. */
export const NoData = ({ text = '暂无数据' }: { text?: ReactNode }) => <StateView kind="empty" text={text} />
