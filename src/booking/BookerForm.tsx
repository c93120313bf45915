/*
 * Shows the four fields of the person who books and keeps no state of its own: values come in
 * through `booker`, and changes go out through `onChange`.
 */
import { List } from 'antd-mobile'
import { InputRow } from '@/corekit'
import type { Booker } from './rules/order'

interface BookerFormProps {
  booker: Booker
  /**
   * Receives only the field that was edited, such as `{ mobile }`, so the caller has to merge it
   * into the booker; replacing the booker would lose the other fields.
   */
  onChange: (changed: Booker) => void
  /** Behind each placeholder. */
  hint?: string
}

/** Who books. */
export const BookerForm = ({ booker, onChange, hint = '' }: BookerFormProps) => (
  <List mode="card" header="预订人信息">
    <InputRow
      label="姓名"
      placeholder={`请输入姓名${hint}`}
      value={booker.name}
      onChange={name => onChange({ name })}
    />
    <InputRow
      label="手机号码"
      type="phone"
      placeholder={`请输入手机号码${hint}`}
      value={booker.mobile}
      onChange={mobile => onChange({ mobile })}
    />
    <InputRow
      label="邮箱"
      placeholder={`请输入邮箱${hint}`}
      value={booker.email}
      onChange={email => onChange({ email })}
    />
    <InputRow
      label="公司名称"
      placeholder={`请输入公司名称${hint}`}
      value={booker.company}
      onChange={company => onChange({ company })}
    />
  </List>
)
