/*
 * Checks how `repliesWithCosts` merges costs into the replies: one closing entry replaces the
 * written estimate, and no costs leave the replies untouched.
 */
import { expect, test } from 'vitest'
import { repliesWithCosts } from './replies'

const at = '2026-12-22T18:02:11'
const plain = { Inputer: '周远山', InputTime: at, Type: '', Remarks: '已更换' }
const estimate = { ...plain, Type: '费用评估' }

test('costs make one answer, in place of what was written of them', () => {
  const cost = { FeeName: '接水盘', Number: 1, ArtificialNumber: 2, TotalAmount: 30.1, Inputer: '陆遥', InputTime: at }
  // The second cost lacks name and counts, so its line falls back to an empty name and zeros.
  const replies = repliesWithCosts([estimate, plain], [cost, { TotalAmount: 45.2 }])
  expect(replies).toEqual([
    plain,
    {
      Inputer: '陆遥',
      InputTime: at,
      Type: '费用评估',
      costs: { lines: ['接水盘：材料*1、人工*2 =30.1元', '：材料*0、人工*0 =45.2元'], total: '合计：75.3元' },
    },
  ])
  expect(repliesWithCosts([estimate, plain], [])).toEqual([estimate, plain])
})
