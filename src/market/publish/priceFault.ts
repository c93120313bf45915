import type { Tag } from '@/services/tag'

/** How a product is paid for, as the form holds it. */
export interface PriceChoice {
  chosenChargeMode?: { ID: number; TagName: string }
  MinPrice?: string
  MaxPrice?: string
  chosenUnit?: Tag
}

const CHARGED = 3

export const isCharged = ({ chosenChargeMode }: PriceChoice) => chosenChargeMode?.ID === CHARGED

/** What is wrong with a price. Whole yuan count, and only a product at a price has one. */
export function priceFault(choice: PriceChoice): string | undefined {
  if (!isCharged(choice)) return undefined
  const [min, max] = [choice.MinPrice, choice.MaxPrice].map(price => Number.parseInt(price ?? '', 10))
  if (Number.isNaN(min)) return '必须填写最低价格'
  if (Number.isNaN(max)) return '必须填写最高价格'
  if (!choice.chosenUnit) return '必须选择单位'
  if (min! > max!) return '最高价格不能低于最低价格'
  return min === max ? '最高价格不能等于最低价格' : undefined
}
