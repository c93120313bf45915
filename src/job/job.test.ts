/*
 * Checks the wording of salaries and of application states against tables of cases.
 */
import { expect, test } from 'vitest'
import { JobApplyStatus as Status } from '@/services/job'
import { applyWord } from './applyStatus'
import { salaryText } from './salary'

// Covers two bounds, one alone, a zero beside a real bound, and no usable bound.
test.each([
  [5000, 8000, '5-8K'],
  [4500, undefined, '4.5K'],
  [0, 10_000, '10K'],
  [undefined, 0, '面议'],
])('a salary from %s to %s reads %s', (MinSalary, MaxSalary, text) => {
  expect(salaryText({ MinSalary, MaxSalary })).toBe(text)
})

// 7 has no entry among the words, so no label is expected.
test.each<[Status | '', number, string | undefined]>([
  ['', Status.Finish, '已通过'],
  ['', Status.Back, '审核失败'],
  ['', 7, undefined],
  // The tab asks for one state and may get a later one.
  [Status.Hadling, Status.Finish, '审核通过'],
])('under tab "%s" the state %s is called %s', (tab, status, label) => {
  expect(applyWord(tab, status)).toBe(label)
})
