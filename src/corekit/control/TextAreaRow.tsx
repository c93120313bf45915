import { List, TextArea } from 'antd-mobile'
import type { ReactNode } from 'react'
import { toLines } from './PlainText'
import { RowLabel } from './Row'
import './text-area-row.css'

interface TextAreaRowProps {
  /** A heading above the text. */
  label?: ReactNode
  required?: boolean
  /** Always shown as it is handed in; stored line-break tags become line breaks. */
  value: string | null | undefined
  onChange?: (value: string) => void
  placeholder?: string
  /** Height in lines. */
  rows?: number
  /** Grows with its text. */
  grows?: boolean
  /** Shows a counter as well. */
  maxLength?: number
  disabled?: boolean
  /** Off: nothing can be typed, but taps, focus and blur are still reported. */
  typing?: boolean
  onClick?: () => void
  onFocus?: () => void
  onBlur?: () => void
}

/** Several lines of text in a `List`: `<TextAreaRow value={text} onChange={text => …} maxLength={200} />`. */
export function TextAreaRow({ label, required, value, rows = 4, grows, typing = true, ...props }: TextAreaRowProps) {
  return (
    <List.Item className="row text-area-row">
      {label && <RowLabel required={required}>{label}</RowLabel>}
      <TextArea
        {...props}
        value={toLines(value)}
        rows={rows}
        autoSize={grows && { minRows: rows }}
        showCount={props.maxLength !== undefined && typing && !props.disabled}
        readOnly={!typing}
      />
    </List.Item>
  )
}
