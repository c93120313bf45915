import { useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { Button } from '@/corekit'
import { Icon } from '../icon/Icon'
import './composer.css'
import { useKeyboardLift, type KeyboardHook } from './keyboard'

interface ComposerProps {
  value: string
  onChange: (text: string) => void
  /** What it returns is waited for: nothing is sent twice. */
  onSend: () => unknown
  /** Shown while nobody types. */
  invitation: string
  placeholder: string
  maxLength: number
  keyboardHook: KeyboardHook
  /** A button in the field takes away what is typed. */
  canClear?: boolean
  /** False while the sheet around it is closed. */
  isShown?: boolean
  /** What stands beside the field in place of the button while nobody types. */
  children?: ReactNode
}

/** So long the input stays after it has lost the focus, or a tap on the button would find it gone. */
const LINGER = 200

/** A line at the foot of a page or sheet that opens for typing and rises with the keyboard. */
export function Composer({ value, onChange, onSend, maxLength, isShown = true, children, ...props }: ComposerProps) {
  const [isOpen, setOpen] = useState(false)
  const input = useRef<HTMLInputElement>(null)
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isSent = useRef(false)
  const { style, rise, announce, leave, fall } = useKeyboardLift(props.keyboardHook)

  // Within the tap, or phones raise no keyboard.
  useLayoutEffect(() => {
    if (isOpen) input.current?.focus()
    return () => clearTimeout(closing.current)
  }, [isOpen])

  // Not every phone takes the focus, and its keyboard, from an input that disappears.
  useEffect(() => {
    if (!isShown) input.current?.blur()
  }, [isShown])

  // Emptied by the page: the text has been accepted.
  useEffect(() => {
    if (!value && isSent.current) input.current?.blur()
  }, [value])

  const type = (text: string) => {
    isSent.current = false
    onChange(text)
  }
  const send = () => {
    // The second tap on what has just been accepted.
    if (!value && isSent.current) return undefined
    isSent.current = value !== ''
    return onSend()
  }
  const clear = () => {
    type('')
    input.current?.focus()
  }
  const open = () => {
    isSent.current = false
    rise()
    setOpen(true)
  }
  const stay = () => {
    clearTimeout(closing.current)
    announce()
  }
  const close = () => {
    leave()
    closing.current = setTimeout(() => {
      fall()
      setOpen(false)
    }, LINGER)
  }

  return (
    <div className={`composer ${isOpen ? 'is-open' : ''}`} style={style}>
      {isOpen ? (
        <input
          ref={input}
          className={`composer-field ${props.canClear ? 'can-clear' : ''}`}
          aria-label={props.placeholder}
          placeholder={props.placeholder}
          maxLength={maxLength}
          value={value}
          onChange={event => type(event.target.value)}
          onFocus={stay}
          onBlur={close}
        />
      ) : (
        <button type="button" className={`composer-field ${value ? '' : 'is-empty'}`} onClick={open}>
          {value || props.invitation}
        </button>
      )}
      {isOpen && props.canClear && value && (
        <button
          type="button"
          className="composer-clear"
          aria-label="清除"
          // The input keeps the focus, and the phone its keyboard.
          onMouseDown={event => event.preventDefault()}
          onFocus={stay}
          onBlur={close}
          onClick={clear}
        >
          <Icon name="x" size={16} />
        </button>
      )}
      {!isOpen && children}
      <Button
        className={`composer-send ${!isOpen && children ? 'is-hidden' : ''}`}
        color="primary"
        fill="none"
        // Without this the input would lose the focus, and the keyboard would go before anything is sent.
        onMouseDown={event => event.preventDefault()}
        onClick={send}
        busyText="发布"
      >
        发布
      </Button>
    </div>
  )
}
