import { useEffect, useRef, useState, type MouseEvent, type ReactNode } from 'react'
import './swipe-row.css'

interface SwipeRowProps {
  /** At the right, seen after a swipe to the left. The row closes after a tap on one. */
  actions: readonly { text: ReactNode; onTap?: () => void; danger?: boolean }[]
  disabled?: boolean
  onOpen?: () => void
  onClose?: () => void
  children: ReactNode
}

/** At once: this tap or the next may open a page, and some phones leave a covered row as it stands, half open. */
const shut = (row: HTMLElement | null) => row?.scrollTo({ left: 0 })

/**
 * A row with buttons beneath its right end: `<SwipeRow actions={[{ text: '删除', danger: true, onTap: … }]}>`.
 * It scrolls sideways, which also tells when it was dragged shut; the kit's one doesn't.
 */
export function SwipeRow({ actions, disabled, onOpen, onClose, children }: SwipeRowProps) {
  const row = useRef<HTMLDivElement>(null)
  const buttons = useRef<HTMLDivElement>(null)
  const [isOpen, setOpen] = useState(false)

  const follow = () => {
    const isNowOpen = (row.current?.scrollLeft ?? 0) > (buttons.current?.offsetWidth ?? 0) / 2
    if (isNowOpen === isOpen) return
    setOpen(isNowOpen)
    if (isNowOpen) onOpen?.()
    else onClose?.()
  }

  // The row may go while it is open, by one of its own buttons.
  const reportEnd = useRef<() => void>(undefined)
  useEffect(() => {
    reportEnd.current = isOpen ? onClose : undefined
  })
  useEffect(() => () => reportEnd.current?.(), [])

  useEffect(() => {
    if (!isOpen) return
    const closeFromOutside = ({ target }: Event) => {
      if (!row.current?.contains(target as Node)) shut(row.current)
    }
    document.addEventListener('pointerdown', closeFromOutside)
    return () => document.removeEventListener('pointerdown', closeFromOutside)
  }, [isOpen])

  const closeFromContent = (event: MouseEvent) => {
    if (!isOpen) return
    event.preventDefault()
    event.stopPropagation()
    shut(row.current)
  }

  return (
    <div className={`swipe-row ${disabled ? 'is-disabled' : ''}`} ref={row} onScroll={follow}>
      <div className="swipe-row-content" onClickCapture={closeFromContent}>
        {children}
      </div>
      {!disabled && (
        <div className="swipe-row-actions" ref={buttons}>
          {actions.map(({ text, onTap, danger }, i) => (
            <button
              key={i}
              type="button"
              className={danger ? 'is-danger' : undefined}
              onClick={() => {
                shut(row.current)
                onTap?.()
              }}
            >
              {text}
            </button>
          ))}
        </div>
      )}
    </div>
  )
}
