import { List } from 'antd-mobile'
import { useId, type KeyboardEvent, type MouseEvent, type ReactNode } from 'react'
import './row.css'

export interface RowProps {
  label?: ReactNode
  /** A red "*" after the label. */
  required?: boolean
  /** An icon or a small picture in front. */
  icon?: ReactNode
  /** A second line in small letters. */
  description?: ReactNode
  /** Beside the label, in line with the inputs of a form; the placeholder stands there while it is empty. */
  value?: ReactNode
  placeholder?: ReactNode
  /** At the right end, in grey. */
  extra?: ReactNode
  /** Shown with `onClick` unless set to false. */
  arrow?: boolean
  /** Longer texts are cut; without it they wrap. */
  lines?: 1 | 2
  /** Puts icon, label and extra at the top of a row of several lines. */
  top?: boolean
  disabled?: boolean
  /** Taps on a button, link or input within the row aren't taps on the row. */
  onClick?: () => void
  className?: string
  /** Below the label, over its whole width. */
  children?: ReactNode
}

const isEmpty = (value: ReactNode) => value === undefined || value === null || value === ''

/**
 * A row of the kit's `List`: `<Row label="版本号" extra="3.2.1" />` to read, and in a form, with the value beside the
 * label, `<Row label="性别" value={name} placeholder="请选择性别" onClick={…} />`.
 */
export function Row({ label, required, icon, value, placeholder, lines, top, disabled, onClick, ...props }: RowProps) {
  const { extra } = props
  const id = useId()
  const tap = disabled ? undefined : onClick
  const isField = value !== undefined || placeholder !== undefined
  const title = (
    <RowLabel id={`${id}label`} required={required}>
      {label}
    </RowLabel>
  )
  const hasLabel = icon !== undefined || label !== undefined
  // Not the whole row, which may hold further buttons.
  const button = tap && {
    id,
    role: 'button',
    tabIndex: 0,
    'aria-labelledby': isField && hasLabel ? `${id}label ${id}` : undefined,
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      event.currentTarget.click()
    },
  }
  const classes = [
    'row',
    isField && 'row-field',
    lines && `row-lines-${lines}`,
    top && 'row-top',
    disabled && 'row-disabled',
    props.className,
  ]
  return (
    <List.Item
      className={classes.filter(Boolean).join(' ')}
      prefix={
        isField && hasLabel ? (
          <>
            {icon}
            {title}
          </>
        ) : (
          icon
        )
      }
      extra={typeof extra === 'string' || typeof extra === 'number' ? <div className="row-text">{extra}</div> : extra}
      arrow={(props.arrow ?? onClick !== undefined) && !disabled}
      onClick={tap && (event => isOwnTap(event) && tap())}
    >
      {isField ? (
        <div {...button} className={`row-text ${isEmpty(value) ? 'row-placeholder' : ''}`}>
          {isEmpty(value) ? placeholder : value}
        </div>
      ) : (
        !isEmpty(label) && (
          <div {...button} className="row-text">
            {title}
          </div>
        )
      )}
      {props.description && <div className="row-description">{props.description}</div>}
      {props.children && <div className="row-content">{props.children}</div>}
    </List.Item>
  )
}

interface RowLabelProps {
  required?: boolean
  id?: string
  /** The input that a tap on the label goes to. */
  htmlFor?: string
  children: ReactNode
}

/** The label of a row; the "*" is drawn by the style, so that tests and readers find the label by its text. */
export function RowLabel({ required, children, ...props }: RowLabelProps) {
  const Tag = props.htmlFor ? 'label' : 'span'
  return (
    <Tag {...props} className={`row-label ${required ? 'is-required' : ''}`}>
      {children}
    </Tag>
  )
}

/** Whether a tap belongs to the row, and not to a control within it or to an overlay that the row has opened. */
function isOwnTap({ target, currentTarget }: MouseEvent): boolean {
  const control = (target as Element).closest(
    'a, button, input, textarea, label, [role="button"]:not(.row-text), [role="switch"]',
  )
  return currentTarget.contains(target as Element) && (!control || control.contains(currentTarget))
}
