const FIGURES = '零壹贰叁肆伍陆柒捌玖'
/** From the lowest place up. */
const UNITS = '分角元拾佰仟万拾佰仟亿拾佰仟万'
const [YUAN, TEN_THOUSAND, HUNDRED_MILLION] = [2, 6, 10]

/** An amount in the figures of cheques and contracts; its sign is dropped. */
export function convertMoney(amount: number | string): string {
  const value = Math.abs(Number(amount))
  const digits = value.toFixed(2).replace('.', '').replace(/^0+/, '')
  if (value >= 1e15 || digits.length > UNITS.length) return '溢出'
  if (!digits) return '零元整'

  let text = ''
  let zeros = 0
  for (const [i, digit] of Array.from(digits, Number).entries()) {
    const place = digits.length - 1 - i
    const unit = UNITS[place]!
    if (digit) {
      text += `${zeros ? '零' : ''}${FIGURES[digit]!}${unit}`
      zeros = 0
      continue
    }
    // Nothing was said of these ten thousands if all their places are empty.
    if (place === YUAN || place === HUNDRED_MILLION || (place === TEN_THOUSAND && zeros < 3)) text += unit
    zeros++
  }
  return digits.endsWith('0') ? `${text}整` : text
}
