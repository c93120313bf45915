/*
 * Checks how markup, entities, bare angle brackets and overlong texts become titles.
 */
import { expect, test } from 'vitest'
import { textExcerpt } from './textExcerpt'

// 51 characters are cut to 50 - 3 = 47 plus six dots; a halved emoji goes too, leaving 46.
test.each([
  [undefined, ''],
  ['第一行<br>第二行', '第一行第二行'],
  ['<p class="x">很好</p>&nbsp;', '很好'],
  ['&lt;b&gt;很好&lt;/b&gt;', '很好'],
  ['<a\nhref="x">链接</a>', '链接'],
  ['报价<100元，>50件，响应<T+1日', '报价<100元，>50件，响应<T+1日'],
  // Decoded once: what stood there as text stays text.
  ['&amp;lt;', '&lt;'],
  ['字'.repeat(50), '字'.repeat(50)],
  ['字'.repeat(51), `${'字'.repeat(47)}······`],
  [`${'字'.repeat(46)}😀${'字'.repeat(9)}`, `${'字'.repeat(46)}······`],
])('the title of %j', (text, title) => {
  expect(textExcerpt(text, 50)).toBe(title)
})
