import { Input, List, type InputRef } from 'antd-mobile'
import { useId, useImperativeHandle, useLayoutEffect, useRef, type ReactNode, type Ref } from 'react'
import { RowLabel } from './Row'
import './input-row.css'
import { cursorBehind, readTyped, showTyped, type InputKind } from './typed'

export interface InputRowProps {
  /** A text, or an icon. */
  label?: ReactNode
  required?: boolean
  /**
   * `digits` takes figures alone (codes), `decimal` also a point (amounts), `figure` opens the same keyboard and takes all
   * (balances), `number` opens the number keyboard and takes all (landlines). `phone` shows a mobile number in groups and
   * reports it without blanks.
   */
  type?: InputKind
  /** Always shown as it is handed in: nothing, null and "" are an empty input. */
  value: string | number | null | undefined
  onChange?: (value: string) => void
  placeholder?: string
  maxLength?: number
  /** At the right end: a unit, an icon, a `Countdown`. */
  extra?: ReactNode
  disabled?: boolean
  /** Off: nothing can be typed, but taps, focus and blur are still reported. */
  typing?: boolean
  onClick?: () => void
  onFocus?: () => void
  onBlur?: () => void
  /** The enter key. */
  onSubmit?: () => void
  /** "one-time-code", "current-password" and the like, for what the phone can fill in. */
  autoComplete?: string
  className?: string
  /** `ref.current?.focus()` and `blur()`. */
  ref?: Ref<InputRowRef>
}

export type InputRowRef = Pick<InputRef, 'focus' | 'blur'>

const KEYBOARDS = {
  text: {},
  password: { type: 'password' },
  number: { inputMode: 'tel' },
  digits: { inputMode: 'numeric' },
  decimal: { inputMode: 'decimal' },
  figure: { inputMode: 'decimal' },
  phone: { type: 'tel' },
} as const

/** One line of a form to type in: `<InputRow label="姓名" required value={name} onChange={name => …} />` in a `List`. */
export function InputRow({ label, required, type = 'text', value, onChange, typing = true, ...props }: InputRowProps) {
  const id = useId()
  const input = useRef<InputRef>(null)
  const cursor = useRef<number>(undefined)
  const shown = showTyped(type, String(value ?? ''))
  const isPlain = type === 'text' || type === 'password' || type === 'number'

  useImperativeHandle(props.ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }))

  // A text that differs from the typed one sends the cursor to its end.
  useLayoutEffect(() => {
    const element = input.current?.nativeElement
    if (cursor.current === undefined || !element) return
    const place = cursorBehind(element.value, cursor.current)
    cursor.current = undefined
    element.setSelectionRange(place, place)
  })

  const change = (text: string) => {
    const element = input.current?.nativeElement
    if (!isPlain && element === document.activeElement) {
      cursor.current = readTyped(type, text.slice(0, element?.selectionStart ?? text.length)).length
    }
    onChange?.(readTyped(type, text, props.maxLength))
  }

  return (
    <List.Item
      className={`row row-field input-row ${props.disabled ? 'row-disabled' : ''} ${props.className ?? ''}`}
      prefix={
        label && (
          <RowLabel required={required} htmlFor={id}>
            {label}
          </RowLabel>
        )
      }
      extra={props.extra}
      arrow={!typing && props.onClick !== undefined && !props.disabled}
    >
      <Input
        {...KEYBOARDS[type]}
        ref={input}
        id={id}
        value={shown}
        onChange={change}
        placeholder={props.placeholder}
        // Pasted text may be longer before it is read.
        maxLength={isPlain ? props.maxLength : undefined}
        readOnly={!typing}
        disabled={props.disabled}
        clearable={typing}
        autoComplete={props.autoComplete ?? 'off'}
        onClick={props.onClick}
        onFocus={props.onFocus}
        onBlur={props.onBlur}
        onEnterPress={props.onSubmit}
      />
    </List.Item>
  )
}
