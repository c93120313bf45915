type Amount = number | string

/** How many decimals a number is written with. */
function decimalsOf(value: number): number {
  const [digits = '', exponent] = value.toExponential().split('e')
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent))
}

/** Calculating with whole numbers keeps what decimal fractions lose: 0.1 + 0.2 is 0.3. */
const whole = (value: number, decimals: number) => Math.round(value * 10 ** decimals)

export function plus(...amounts: Amount[]): number {
  const values = amounts.map(Number)
  const decimals = Math.max(0, ...values.map(decimalsOf))
  return values.reduce((sum, value) => sum + whole(value, decimals), 0) / 10 ** decimals
}

export const minus = (from: Amount, ...amounts: Amount[]): number =>
  plus(from, ...amounts.map(amount => -Number(amount)))

export function times(a: Amount, b: Amount): number {
  const [x, y] = [Number(a), Number(b)]
  const [dx, dy] = [decimalsOf(x), decimalsOf(y)]
  return (whole(x, dx) * whole(y, dy)) / 10 ** (dx + dy)
}

/** To cents; half a cent counts as one. */
export function roundAmount(amount: Amount): number {
  const value = Number(amount)
  return (Math.sign(value) * Math.round(times(Math.abs(value), 100))) / 100
}

/** An amount as it is shown, "12.50"; "" for nothing. */
export const formatAmount = (amount: Amount | null | undefined): string =>
  amount === null || amount === undefined || amount === '' ? '' : roundAmount(amount).toFixed(2)
