import { Checkbox as KitCheckbox, List, Radio, Switch } from 'antd-mobile'
import type { KeyboardEvent, MouseEvent, ReactNode } from 'react'
import './choice-row.css'
import { press } from '../waiting'
import { Row } from './Row'

interface ChoiceProps {
  label: ReactNode
  /** A second line in small letters. */
  description?: ReactNode
  checked: boolean | undefined
  disabled?: boolean
}

/** A link without an address is none to the browser, which would pass its tap on to the box. */
function keepFromLinks(event: MouseEvent): void {
  if ((event.target as Element).closest('a:not([href]), [role="link"]')) event.preventDefault()
}

/** To the browser, neither such a link nor the kit's switch is anything to press. */
function tapByKey(event: KeyboardEvent): void {
  if (event.key !== 'Enter' && event.key !== ' ') return
  event.preventDefault()
  ;(event.target as HTMLElement).click()
}

interface CheckboxProps {
  checked: boolean | undefined
  onChange: (checked: boolean) => void
  disabled?: boolean
  className?: string
  children?: ReactNode
}

/** A box with its text, such as the consent below a form. Links in the text don't tick it. */
export function Checkbox({ checked = false, children, ...props }: CheckboxProps) {
  return (
    <KitCheckbox {...props} checked={checked} onClick={keepFromLinks}>
      {children && <span onKeyDown={tapByKey}>{children}</span>}
    </KitCheckbox>
  )
}

interface CheckRowProps extends ChoiceProps {
  onChange: (checked: boolean) => void
  /** Where such rows stand beside radio rows, their shape tells which of them take several choices. */
  isSquare?: boolean
}

/** One of several entries of a `List` that can be ticked together. */
export function CheckRow({ label, description, isSquare, ...props }: CheckRowProps) {
  return (
    <List.Item className={`row choice-row ${isSquare ? 'choice-row-square' : ''}`}>
      <Checkbox {...props}>
        {label}
        {description && <div className="row-description">{description}</div>}
      </Checkbox>
    </List.Item>
  )
}

/** One of several entries of a `List` of which one is chosen; a tap on that one chooses it again, which may close the list. */
export function RadioRow({
  label,
  description,
  checked = false,
  disabled,
  onChoose,
}: ChoiceProps & { onChoose: () => void }) {
  const tap = (event: MouseEvent) => {
    keepFromLinks(event)
    // The kit tells of changes alone.
    if (checked && !disabled && !event.defaultPrevented) onChoose()
  }
  return (
    <List.Item className="row choice-row choice-row-radio">
      <Radio checked={checked} disabled={disabled} onChange={onChoose} onClick={tap}>
        {label}
        {description && <div className="row-description">{description}</div>}
      </Radio>
    </List.Item>
  )
}

interface SwitchRowProps extends ChoiceProps {
  icon?: ReactNode
  /** While what it returns is under way, the switch is inert. */
  onChange: (checked: boolean) => void | PromiseLike<void>
}

/** A `Row` with a switch. It shows what is handed in: a refused change springs back. */
export function SwitchRow({ icon, label, description, checked = false, disabled, onChange }: SwitchRowProps) {
  return (
    <Row
      icon={icon}
      label={label}
      description={description}
      extra={
        <div onKeyDown={tapByKey}>
          <Switch
            {...(typeof label === 'string' && { 'aria-label': label })}
            className="switch-row-switch"
            tabIndex={disabled ? -1 : 0}
            checked={checked}
            disabled={disabled}
            onChange={checked => Promise.resolve(press(() => onChange(checked))).catch(() => undefined)}
          />
        </div>
      }
    />
  )
}
