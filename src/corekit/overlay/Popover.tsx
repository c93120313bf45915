import { Popover as KitPopover } from 'antd-mobile'
import { useEffect, useState, type ReactElement, type ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { usePageContext } from '../page/context'
import { useIsInFront } from '../page/useIsInFront'
import { Choice } from './Choice'
import { enter, lastUsed } from './focus'
import './popup.css'
import { useBackKey } from './useBackKey'

interface PopoverProps {
  /** The button at which it opens. */
  children: ReactElement
  placement?: 'bottom-start' | 'bottom-end'
  /** What it shows, or the choices that it offers. */
  content?: ReactNode
  actions?: readonly { text: string; label?: ReactNode; icon?: ReactNode; onTap: () => void }[]
}

/** Opens at its button. A tap beside it, or the back key, closes it and does nothing else. */
export function Popover({ children, placement = 'bottom-start', content, actions }: PopoverProps) {
  const { layer } = usePageContext()
  const [isOpen, setOpen] = useState(false)
  const isInFront = useIsInFront()
  useBackKey(isOpen, () => setOpen(false))
  useEffect(() => {
    if (!isOpen) return
    const page = layer.element.current
    const opener = lastUsed()
    enter(document.querySelector('.adm-popover:not(.adm-popover-hidden)'))
    return () => enter(page, opener)
  }, [isOpen, layer])
  const shared = {
    placement,
    // The kit draws it above all pages.
    visible: isOpen && isInFront,
    onVisibleChange: setOpen,
    trigger: 'click',
    stopPropagation: ['click'] as 'click'[],
  } as const
  return (
    <>
      {actions ? (
        <KitPopover.Menu
          {...shared}
          actions={actions.map(({ text, label = text, icon, onTap }) => ({
            key: text,
            text: <Choice>{label}</Choice>,
            icon,
            // Once this one has let go of the back key, which a question may need next.
            onClick: () => void setTimeout(onTap),
          }))}
        >
          {children}
        </KitPopover.Menu>
      ) : (
        <KitPopover {...shared} content={content}>
          {children}
        </KitPopover>
      )}
      {isOpen &&
        createPortal(
          <div
            className="popover-mask"
            onClick={event => {
              event.stopPropagation()
              setOpen(false)
            }}
          />,
          layer.element.current ?? document.body,
        )}
    </>
  )
}
