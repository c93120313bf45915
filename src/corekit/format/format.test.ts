/*
 * Checks the formatting helpers by tables of inputs and expected results: rules and the messages
 * they compose, dates, amounts, and the text of markup. The date tests share a clock that is
 * stopped at noon of 20 May 2024, local time, and given back after each of them. The other tests
 * need no set-up.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { formatAmount, minus, plus, roundAmount, times } from './amount'
import { addDays, addMonths, daysBetween, formatDate, formatFormalDate, friendlyTime, hoursBetween } from './date'
import { removeHtmlTag } from './html'
import { composeControl, Validators, ValidatorControl, type Rule } from './validators'

test.each<[string, Rule, unknown[], unknown[]]>([
  ['required', Validators.required, ['x', 1, true, [0], { a: 1 }], [undefined, null, '', ' 　', 0, false, [], {}]],
  ['cellphone', Validators.cellphone, ['', '13800138000', '138 0013 8000'], ['12800138000', '1380013800', '0571-8888']],
  ['email', Validators.email, [undefined, 'a.b+c@mail.park.cn'], ['a@b', 'a b@c.cn', '@c.cn', 'a@c.cn,d@e.cn']],
  ['minLength', Validators.minLength(4), ['', '1234'], ['123']],
  ['maxLength', Validators.maxLength(4), [null, '1234', '会议室😀'], ['12345']],
  ['requiredTrue', Validators.requiredTrue, [true], [false, undefined, 1, 'true']],
])('%s', (_, rule, good, bad) => {
  // Filtering leaves just the values that were judged wrongly, so a failing test names them.
  expect(good.filter(value => rule(value, '字段').length)).toEqual([])
  expect(bad.filter(value => !rule(value, '字段').length)).toEqual([])
})

test('a form gets the messages of all failing rules, in order', () => {
  // This rule brings its whole message, so the field's name doesn't appear in it.
  const noBlank = Validators.own((text: string) => !text.includes(' '), '不能有空格')
  expect(
    ValidatorControl(
      Validators.required('', '姓名'),
      composeControl('12 3', '验证码', Validators.required, Validators.minLength(5), Validators.maxLength(3), noBlank),
      composeControl('', '手机号码', Validators.required, Validators.cellphone),
      composeControl('1', '手机号码', Validators.required, Validators.cellphone),
      Validators.requiredTrue(false, '请阅读并同意用户协议'),
    ).join(),
  ).toBe(
    '姓名不能为空,验证码不能少于5个字,验证码不能超过3个字,不能有空格,手机号码不能为空,手机号码格式不正确,请阅读并同意用户协议',
  )
})

describe('dates', () => {
  // A time alone takes its day from the clock, and friendlyTime measures from it, so both need a
  // fixed now.
  beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 20, 12, 0, 0) }))
  afterEach(() => void vi.useRealTimers())

  test.each([
    ['2024-05-01', '2024-05-01 00:00:00'],
    ['2024/5/1 8:05', '2024-05-01 08:05:00'],
    ['2024-05-01T08:05:09.1234567', '2024-05-01 08:05:09'],
    ['2024-05-01 24:00', '2024-05-02 00:00:00'],
    ['08:30', '2024-05-20 08:30:00'],
    [new Date(2024, 0, 2, 3, 4, 5).toISOString(), '2024-01-02 03:04:05'],
    ['', ''],
    [undefined, ''],
    ['暂无', ''],
    ['0001-01-01T00:00:00', ''],
  ])('%s is %s', (text, full) => expect(formatDate(text, 'yyyy-MM-dd hh:mm:ss')).toBe(full))

  test('patterns keep what stands between their fields', () => {
    expect(formatFormalDate('2024-05-01')).toBe('2024年05月01日')
    expect(formatDate('2024-05-01 18:05', 'MM/dd [A] hh点')).toBe('05/01 [A] 18点')
  })

  // Parts of a unit are dropped: 59 seconds are 0 minutes, and 23 hours 59 minutes are 23 hours.
  // Seven days still count as days, eight give the date. An empty text makes the minutes NaN,
  // which fails each comparison and ends in formatDate's empty text.
  test.each([
    ['2024-05-20 12:00:30', '刚刚'],
    ['2024-05-20 11:59:01', '刚刚'],
    ['2024-05-20 11:01', '59分钟前'],
    ['2024-05-19 12:01', '23小时前'],
    ['2024-05-13 12:00', '7天前'],
    ['2024-05-12 12:00', '2024-05-12'],
    ['', ''],
  ])('%s was %s', (text, words) => expect(friendlyTime(text)).toBe(words))

  test('arithmetic', () => {
    // 31 January plus a month overflows to 2 March; since the day changed, setDate(0) steps back
    // to 29 February.
    expect(formatDate(addMonths('2024-01-31', 1))).toBe('2024-02-29')
    expect(formatDate(addDays('2024-02-28', 2))).toBe('2024-03-01')
    // 47 hours hold one whole day.
    expect(daysBetween('2024-05-01 12:00', '2024-05-03 11:00')).toBe(1)
    expect(hoursBetween('2024-05-01 22:30', '2024-05-02 01:00')).toBe(2)
  })
})

test('amounts keep their decimals', () => {
  expect([plus(0.1, '0.2'), plus(35.7, 12.2), minus(1000000.3, 1000000.2), times(1.1, 1.1), times('19.9', 3)]).toEqual([
    0.3, 47.9, 0.1, 1.21, 59.7,
  ])
  // 1.005 * 100 falls just below 100.5 in floating point; times reckons 1005 * 100 / 1000 and gets
  // 100.5, which rounds to 101. The sign is set aside meanwhile, because Math.round takes -100.5
  // up to -100.
  expect([1.005, 8.345, -1.005, 1e-9].map(roundAmount)).toEqual([1.01, 8.35, -1.01, 0])
  expect([formatAmount('12.5'), formatAmount(0), formatAmount(undefined)]).toEqual(['12.50', '0.00', ''])
})

// A "<" before a letter is a tag only if a ">" closes it properly; the quoted ">" in the title
// doesn't end its tag.
test.each([
  ['<p>响应时间<T+1个工作日</p><p>免费</p>', '响应时间<T+1个工作日免费'],
  ['<b>响应时间<t 个工作日</b', '响应时间<t 个工作日'],
  ['李工 <li@park.cn>，<https://park.cn>', '李工 <li@park.cn>，<https://park.cn>'],
  ['<a title="a<b>c" href=x>链接</a\n><br/><o:p></o:p>1<2', '链接1<2'],
  [`<b style="font-family:"微软雅黑"">报价</b>`, '报价'],
])('%s reads %s', (markup, text) => expect(removeHtmlTag(markup)).toBe(text))

test('the text of markup, of which nothing runs', () => {
  const markup = `<p>&nbsp;A &amp; B</p><style>p{}</style><script>window.hit = 1</script><img src=x onerror="hit=1">会议`
  expect(removeHtmlTag(markup)).toBe('A & B会议')
  expect(removeHtmlTag(null)).toBe('')
  // The script and the onerror would both set this property if the parsed markup were live.
  expect(window).not.toHaveProperty('hit')
})
