import { Popup } from 'antd-mobile'
import { useEffect, useState, type KeyboardEvent, type ReactNode } from 'react'
import { useOverlay } from '../overlay/Popup'
import './picker-sheet.css'

/** What a row spreads to show the choice and open its picker: `{trigger => <Row label="性别" {...trigger} />}`. */
interface PickerTrigger {
  value: string
  onClick?: () => void
}

/** What pickers of every kind take. */
export interface PickerBaseProps {
  title?: ReactNode
  disabled?: boolean
  /** For pickers that the page opens itself, without a row. */
  open?: boolean
  onClose?: () => void
  /** The button at the left, and what it does beside closing. */
  dismissText?: string
  onDismiss?: () => void
  children?: (trigger: PickerTrigger) => ReactNode
}

interface SheetContentProps<Draft> extends PickerBaseProps {
  /** What stands in the wheels when the sheet opens. */
  start: () => Draft
  /** Nothing is reported before. */
  onOk: (draft: Draft) => void
  renderWheels: (draft: Draft, change: (draft: Draft) => void) => ReactNode
}

/** A picker's sheet, and the row that opens it and shows the chosen `text`. */
export function PickerSheet<Draft>({ text, children, ...props }: SheetContentProps<Draft> & { text: string }) {
  const [isOpened, setOpened] = useState(false)
  const isOpen = props.open ?? isOpened
  const close = () => {
    setOpened(false)
    props.onClose?.()
  }
  const overlay = useOverlay({ open: isOpen, onClose: close })

  // The keyboard of the last input would cover the sheet.
  useEffect(() => {
    if (isOpen && document.activeElement instanceof HTMLElement) document.activeElement.blur()
  }, [isOpen])

  return (
    <>
      {children?.({ value: text, onClick: props.disabled ? undefined : () => setOpened(true) })}
      <Popup {...overlay} destroyOnClose>
        <SheetContent {...props} onClose={close} />
      </Popup>
    </>
  )
}

/** The kit's wheels turn under a finger alone. What it offers to screen readers, the arrow keys press. */
function turnByKey(event: KeyboardEvent): void {
  const step = ['ArrowUp', 'ArrowDown'].indexOf(event.key)
  if (step < 0) return
  event.preventDefault()
  const buttons = (event.target as Element).querySelectorAll<HTMLElement>('.adm-picker-view-column-accessible-button')
  buttons[step]?.click()
}

function letKeysIn(wheels: HTMLElement | null): void {
  for (const wheel of wheels?.querySelectorAll<HTMLElement>('.adm-picker-view-column') ?? []) wheel.tabIndex = 0
}

function SheetContent<Draft>({ title, dismissText = '取消', onClose, start, ...props }: SheetContentProps<Draft>) {
  const [draft, setDraft] = useState(start)
  const end = (report?: () => void) => () => {
    onClose?.()
    report?.()
  }
  return (
    <div className="picker-sheet">
      <div className="picker-sheet-head">
        <button type="button" onClick={end(props.onDismiss)}>
          {dismissText}
        </button>
        <div className="picker-sheet-title">{title}</div>
        <button type="button" className="picker-sheet-ok" onClick={end(() => props.onOk(draft))}>
          确定
        </button>
      </div>
      <div ref={wheels => letKeysIn(wheels)} onKeyDown={turnByKey}>
        {props.renderWheels(draft, setDraft)}
      </div>
    </div>
  )
}
