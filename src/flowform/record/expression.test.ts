/*
 * Checks the evaluator through its two entry points, single expressions and scripts, against one
 * small table of values. Unreadable text and failed lookups come back as undefined, so no case
 * expects an exception.
 */
import { expect, test } from 'vitest'
import { evaluateFormExpression, evaluateFormScript, type Value } from './expression'

/**
 * With dj at 0.1, plain floating point would turn fs * dj into 0.30000000000000004, which
 * toBe(0.3) rejects.
 */
const values: Record<string, Value> = { fs: 3, dj: 0.1, mc: '桌子', kong: '', 数量: 2 }
const scope = (name: string) => values[name]

test.each<[string, Value | undefined]>([
  ['12>=10', true],
  ["'abc'!=''", true],
  ['1 + 2 * 3 - -1', 8],
  ['(1 + 2) * 3 % 4', 1],
  ['fs * dj', 0.3],
  ['0.1 + 0.2 == 0.3', true],
  ["mc + '×' + fs", '桌子×3'],
  ['数量 + 1', 3],
  ["'10' > 9", true],
  ["'10' > '9'", false],
  ["'2' == 2 && '2' !== 2", true],
  ["kong || 'leer'", 'leer'],
  ['!kong', true],
  ["'abc' >= 10", false],
  [String.raw`'it\'s'`, "it's"],
  // Names are looked up only where they count.
  ['true || nobody', true],
  ['nobody', undefined],
  ['alert(1)', undefined],
  ['mc.length', undefined],
  ['mc[0]', undefined],
  ['fs = 1', undefined],
  ['1 +', undefined],
  ["'open", undefined],
  ['', undefined],
])('%s', (text, value) => expect(evaluateFormExpression(text, scope)).toBe(value))

test('brackets by the thousand are no expression', () =>
  expect(evaluateFormExpression('('.repeat(100_000), scope)).toBeUndefined())

const run = (text: string) => evaluateFormScript(text, scope, name => name in values)

test('a script assigns fields, all or none', () => {
  // The second statement reads the 4 just assigned to fs, not the 3 in values, so dj becomes 8.
  expect([...run('fs = fs + 1; dj = fs * 2;')!]).toEqual([
    ['fs', 4],
    ['dj', 8],
  ])
  expect(run('fs = 1; fetch("x")')).toBeUndefined()
  // This one parses; it fails only while running, because isTarget rejects other, and fs is
  // dropped with it.
  expect(run('fs = 1; other = 2')).toBeUndefined()
  expect(run('1 + 1')?.size).toBe(0)
})
