/*
 * Draws the contact rows of a form from the owner's state and reports each edit as an object with
 * just the edited field. `count` cuts the rows from the end, and the last row asks for an
 * institution instead of a company when the state holds one. Nothing is validated here; that a
 * field is required is only said in its placeholder.
 */
import { List } from 'antd-mobile'
import { InputRow } from '@/corekit'

/** Whom the park may ask about a request. */
export interface Contact {
  contactName?: string | null
  contactMobile?: string | null
  contactEmail?: string | null
  companyName?: string | null
  /** In whose name some requests are made, in place of a company. */
  institutionName?: string | null
}

interface Institution {
  OrganizationNameNew?: string
  Organization?: { OrganizationName?: string }
}

interface ContactInfoFormProps {
  header?: string
  /** How many of the rows: name, then mobile, mail and company. */
  count?: 1 | 2 | 3 | 4
  state: Contact & { institution?: Institution }
  onChange: (data: Contact) => void
}

interface ContactRow {
  field: keyof Contact
  label: string
  placeholder: string
  type?: 'phone'
}

const PERSON: ContactRow[] = [
  { field: 'contactName', label: '姓名', placeholder: '请输入姓名(必填)' },
  { field: 'contactMobile', label: '手机号码', placeholder: '请输入手机号码(必填)', type: 'phone' },
  { field: 'contactEmail', label: '邮箱', placeholder: '请输入邮箱(必填)' },
]
const COMPANY: ContactRow = { field: 'companyName', label: '公司名称', placeholder: '请输入公司名称' }
const INSTITUTION: ContactRow = { field: 'institutionName', label: '机构名称', placeholder: '请输入机构名称' }

/**
 * With `count` 2 only name and mobile remain; the company or institution row needs 4.
 */
export function ContactInfoForm({ header = '联系人信息', count = 4, state, onChange }: ContactInfoFormProps) {
  const { institution } = state
  // `||` also skips an empty new name in favour of the organization's.
  const institutionName = institution?.OrganizationNameNew || institution?.Organization?.OrganizationName
  // `??` lets an emptied field stay empty instead of filling up again. The fallback is only
  // displayed; `onChange` reports a name once it is edited.
  const values: Contact = { ...state, institutionName: state.institutionName ?? institutionName }
  return (
    <List mode="card" header={header}>
      {[...PERSON, institution ? INSTITUTION : COMPANY].slice(0, count).map(({ field, ...row }) => (
        <InputRow key={field} {...row} value={values[field]} onChange={value => onChange({ [field]: value })} />
      ))}
    </List>
  )
}
