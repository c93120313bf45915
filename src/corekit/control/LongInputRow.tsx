import { List, TextArea } from 'antd-mobile'
import { useId, type ReactNode } from 'react'
import type { InputRowProps } from './InputRow'
import './long-input-row.css'
import { RowLabel } from './Row'

interface LongInputRowProps extends Pick<InputRowProps, 'onChange' | 'placeholder' | 'maxLength'> {
  label: ReactNode
  value: string | null | undefined
}

/** An `InputRow` for what may be longer than a line, such as the name of a company: it goes on below. */
export function LongInputRow({ label, value, onChange, ...props }: LongInputRowProps) {
  const id = useId()
  const text = value ?? ''
  return (
    <List.Item className="row row-field long-input-row" prefix={<RowLabel htmlFor={id}>{label}</RowLabel>}>
      {/* A hidden copy of the text holds the height. The kit would measure it, which fails in a window that is still closed. */}
      <div className="long-input" data-text={text || props.placeholder}>
        <TextArea
          {...props}
          id={id}
          rows={1}
          autoComplete="off"
          value={text}
          // Pasted texts bring some along.
          onChange={typed => onChange?.(typed.replace(/[\r\n]+/g, ''))}
        />
      </div>
    </List.Item>
  )
}
