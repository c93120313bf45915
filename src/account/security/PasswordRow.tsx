/*
 * Wraps the shared input row and keeps in local state whether the text is readable. `type` and
 * `extra` are left out of the accepted props because the row sets both itself, after the spread of
 * the others.
 */
import { useState } from 'react'
import { Icon } from '@/components/icon/Icon'
import { InputRow, type InputRowProps } from '@/corekit'
import './password-row.css'

/** A password to type in a `List`: masked until the eye is tapped. */
export function PasswordRow(props: Omit<InputRowProps, 'type' | 'extra'>) {
  const [isShown, setShown] = useState(false)
  return (
    <InputRow
      {...props}
      type={isShown ? 'text' : 'password'}
      extra={
        <button
          type="button"
          className="password-eye"
          aria-label={isShown ? '隐藏密码' : '显示密码'}
          onClick={() => setShown(!isShown)}
        >
          <Icon name={isShown ? 'yanjing1' : 'yanjing'} size={22} />
        </button>
      }
    />
  )
}
