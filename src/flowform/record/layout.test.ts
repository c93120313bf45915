// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { readLayout } from './layout'

test('only the blocks of a layout count, each of its kind', () => {
  // HTML parsing lowercases attribute names, so ROWTO is found as rowto. The span and the bare
  // table element are skipped because only div children are taken.
  const sections = readLayout(`loose text <table><tr><td>no</td></tr></table>
    <div title="明细" data-type="table" data-ctrl="mx"><div id="a" ROWTO="c" column-to="z">甲</div><span>no</span></div>
    <div title="说明" data-type="text"><p>请<b>如实</b>填写</p></div>
    <div title="联系人"><div id="d" data-type="select" data-value="一,二">丁 </div></div>
    <div id="e" data-type="input" showid="d" showvalue="一">戊</div>`)
  // The last block is a field because it has no child elements; the one titled 联系人 has a child but
  // no data-type, which makes it a group.
  expect(
    sections.map(({ kind, title, ctrl, cells }) => [kind, title, ctrl, cells.map(({ code }) => code).join()]),
  ).toEqual([
    ['table', '明细', 'mx', 'a'],
    ['text', '说明', '', ''],
    ['group', '联系人', '', 'd'],
    ['field', '', '', 'e'],
  ])
  expect(sections[0]!.cells[0]!.links).toEqual({ RowTo: 'c', ColumnTo: 'z' })
  expect(sections[2]!.cells[0]).toMatchObject({ label: '丁', kind: 'select', options: ['一', '二'] })
  // ShowValue stays one string, unlike data-value, which is split at commas.
  expect(sections[3]!.cells[0]!.links).toEqual({ ShowID: 'd', ShowValue: '一' })
  expect([readLayout(undefined), readLayout('')]).toEqual([[], []])
})
