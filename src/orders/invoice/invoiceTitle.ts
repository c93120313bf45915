import { composeControl, ValidatorControl, Validators, type Rule } from '@/corekit/format'
import type { InvoiceTitle } from '@/services/cash'
import { InvoiceType } from './invoiceKinds'

/** What people type of an invoice title. */
export interface TitleFields {
  readonly Title: string
  readonly TaxID: string
  readonly RegisterAddress: string
  readonly RegisterTel: string
  readonly BankName: string
  readonly BankAccount: string
}

export const NO_TITLE: TitleFields = {
  Title: '',
  TaxID: '',
  RegisterAddress: '',
  RegisterTel: '',
  BankName: '',
  BankAccount: '',
}

interface TitleField {
  readonly key: keyof TitleFields
  readonly name: string
  readonly placeholder: string
  readonly rules?: readonly Rule[]
}

interface TitleKind {
  /** As the server keeps it. */
  readonly text: string
  /** What this kind has, all of it required. */
  readonly fields: readonly TitleField[]
}

const field = (key: keyof TitleFields, name: string, ...rules: Rule[]): TitleField => ({
  key,
  name,
  placeholder: `请输入${name}（必填）`,
  rules,
})

const company = [field('Title', '公司名称'), field('TaxID', '纳税人识别号')]

const kinds: Record<number, TitleKind | undefined> = {
  [InvoiceType.COMMONINVOICE]: { text: '增值税普通发票', fields: company },
  [InvoiceType.SPECIALLYINVOICE]: {
    text: '增值税专用发票',
    fields: [
      ...company,
      field('RegisterAddress', '注册地址'),
      field('RegisterTel', '注册电话', Validators.cellphone),
      field('BankName', '开户银行'),
      field('BankAccount', '银行账号'),
    ],
  },
  [InvoiceType.PERSONINVOICE]: {
    text: '个人普通发票',
    fields: [{ key: 'Title', name: '发票抬头', placeholder: '请输入个人发票抬头（必填）' }],
  },
}

export const titleKind = (type: number | undefined): TitleKind | undefined => kinds[Number(type)]

/** Lengths that the tax office gives its numbers. */
const TAX_ID_LENGTHS = [15, 17, 18, 20]

/** The messages of all that is missing or wrong. The form of a tax number counts once everything is there. */
export function checkTitle({ fields }: TitleKind, values: TitleFields): string[] {
  const wrong = ValidatorControl(
    ...fields.map(({ key, name, rules = [] }) => composeControl(values[key], name, Validators.required, ...rules)),
  )
  const hasTaxID = fields.some(({ key }) => key === 'TaxID')
  if (wrong.length || !hasTaxID || TAX_ID_LENGTHS.includes(values.TaxID.length)) return wrong
  return ['纳税人识别号格式错误']
}

/** Nothing of another kind is sent along. */
export function titleBody(type: number | undefined, values: TitleFields): Partial<InvoiceTitle> {
  const { text, fields = [] } = titleKind(type) ?? {}
  return { ...Object.fromEntries(fields.map(({ key }) => [key, values[key]])), InvoiceType: text }
}
