import { CenterPopup, Popup as KitPopup } from 'antd-mobile'
import { useEffect, useId, useRef, type ReactNode } from 'react'
import { usePageContext } from '../page/context'
import { enter, lastUsed } from './focus'
import { SECOND_TAP } from './secondTap'
import './popup.css'
import { useBackKey } from './useBackKey'
import { useVisibleScreen } from './visibleScreen'

interface OverlayProps {
  open: boolean
  /** Asked for by the mask, the back key or a button of the overlay; the page decides. */
  onClose: () => void
  /** What the back key does instead, where leaving isn't the same as having finished. */
  onBackKey?: () => void
  /** Whether a tap beside it asks to close. */
  maskClosable?: boolean
  className?: string
  children?: ReactNode
}

/** Overlays of a page lie within its layer, so that a page opened above covers them as well. */
export function useOverlay({ open, onClose, onBackKey = onClose, maskClosable = true, className }: OverlayProps) {
  const { layer } = usePageContext()
  const openedAt = useBackKey(open, onBackKey)
  const id = useId()
  const frame = `[data-overlay="${id}"]`
  const isDrawnOpen = useRef(open)
  useEffect(() => {
    if (!open) return
    const page = layer.element.current
    const opener = lastUsed()
    // The kit tells of no end where nothing has moved.
    if (isDrawnOpen.current) enter(page?.querySelector(`${frame} > :last-child`))
    isDrawnOpen.current = false
    return () => {
      document.activeElement?.closest<HTMLElement>(`${frame} :focus`)?.blur()
      enter(page, opener)
    }
  }, [open, layer, frame])
  return {
    visible: open,
    'data-overlay': id,
    afterShow: () => enter(layer.element.current?.querySelector(`${frame} > :last-child`)),
    /** Called by the mask alone. */
    onClose: () => {
      if (performance.now() - openedAt.current > SECOND_TAP) onClose()
    },
    closeOnMaskClick: maskClosable,
    getContainer: () => layer.element.current ?? document.body,
    bodyClassName: className,
    disableBodyScroll: false,
  }
}

/** Slides in from below and stays mounted while hidden. */
export function Popup({ full = false, ...props }: OverlayProps & { full?: boolean }) {
  const overlay = useOverlay(props)
  return (
    <KitPopup {...overlay} bodyClassName={`popup${full ? ' popup-full' : ''} ${props.className ?? ''}`}>
      {props.children}
    </KitPopup>
  )
}

/** Slides in from the right. */
export function Drawer({ full = false, ...props }: OverlayProps & { full?: boolean }) {
  const overlay = useOverlay(props)
  return (
    <KitPopup
      {...overlay}
      position="right"
      bodyClassName={`drawer${full ? ' drawer-full' : ''} ${props.className ?? ''}`}
    >
      {props.children}
    </KitPopup>
  )
}

/** A window in the middle: title, content and buttons at the foot. Whatever the keyboard leaves free, only the content scrolls. */
export function DialogWindow({ title, footer, ...props }: OverlayProps & { title?: ReactNode; footer?: ReactNode }) {
  const overlay = useOverlay(props)
  return (
    <CenterPopup
      {...overlay}
      className="dialog-frame"
      style={useVisibleScreen()}
      role="dialog"
      aria-label={typeof title === 'string' ? title : undefined}
    >
      <div className="dialog-window">
        {title && <div className="dialog-window-title">{title}</div>}
        <div className="dialog-window-content">{props.children}</div>
        {footer && <div className="dialog-window-footer">{footer}</div>}
      </div>
    </CenterPopup>
  )
}
