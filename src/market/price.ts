import type { ServiceProduct } from '@/services/serviceProduct'

enum ChargeMode {
  FREE = 1,
  BY_AGREEMENT = 2,
  CHARGED = 3,
}

/** In the order in which they are offered. */
export const chargeModeTags = [
  { TagName: '免费', ID: ChargeMode.FREE },
  { TagName: '面议', ID: ChargeMode.BY_AGREEMENT },
  { TagName: '收费', ID: ChargeMode.CHARGED },
]

const FIXED: Readonly<Record<number, string | undefined>> = {
  [ChargeMode.FREE]: '免费',
  [ChargeMode.BY_AGREEMENT]: '面议',
}

type Price = Pick<ServiceProduct, 'ChargeMode' | 'MinPrice' | 'MaxPrice' | 'PriceUnit'>

/** How a range is written: in lists, on the product's page, among the institution's own, and in the form. */
const FORMS = {
  row: ['', '-', ''],
  detail: ['', '-', '\u00a0\u00a0'],
  own: ['￥', '-', ''],
  form: ['', ' ~ ', ' '],
} as const

/** What a product costs, such as "800-2600元/件"; empty while it has no price. */
export function priceText({ ChargeMode, MinPrice, MaxPrice, PriceUnit }: Price, form: keyof typeof FORMS): string {
  const fixed = FIXED[ChargeMode ?? 0]
  if (fixed) return fixed
  const [before, between, gap] = FORMS[form]
  const hasPrice = form === 'detail' ? PriceUnit : MinPrice || MaxPrice
  return hasPrice ? `${before}${MinPrice ?? ''}${between}${MaxPrice ?? ''}${gap}${PriceUnit ?? ''}` : ''
}
