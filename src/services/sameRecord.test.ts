/*
 * Pins down how loosely `saysTheSame` compares what was sent with what the server holds: extra
 * fields, blanks, markup and the style of a date may differ, while lost or changed text may not.
 */
import { expect, test } from 'vitest'
import { saysTheSame } from './sameRecord'

// The sides aren't interchangeable: only the fields of `sent` are walked, so the extra `ID: 7` in
// `held` is never compared, while a sent `Remark` that `held` lacks counts as empty there.
test.each<[string, sent: unknown, held: unknown, boolean]>([
  ['other fields of the record don’t matter', { Title: 'a', Count: '3' }, { ID: 7, Title: 'a', Count: 3 }, true],
  ['what is empty may be left out', { Remark: '', Tag: null }, {}, true],
  ['what was taken away is still there', { Remark: '' }, { Remark: 'old' }, false],
  ['what was added is missing', { Remark: 'new' }, {}, false],
  ['a day written otherwise', { Day: '2026-05-06' }, { Day: '2026-05-06T00:00:00' }, true],
  ['markup written otherwise', 'a<br>b &lt;c 1&nbsp;d', 'a<br/>b <c  1 d', true],
  ['a typed sign that opens no tag', '响应时间<T+1个工作日', '响应时间&lt;T+1个工作日', true],
  ['another text in the same markup', '<p>a</p>', '<p>b</p>', false],
  ['0 where nothing was sent', { ReplyID: undefined }, { ReplyID: 0 }, true],
  ['records in records', { Account: { Email: 'a@b.cn' } }, { Account: { Email: 'b@b.cn' } }, false],
])('whether a record says what was sent: %s', (_, sent, held, answer) => expect(saysTheSame(sent, held)).toBe(answer))
