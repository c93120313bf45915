/*
 * Checks how a tap changes the chosen tags, which classes then lack a choice, and what remains to
 * be saved. The cases share one class with remarks, which takes a single tag, and one without,
 * which takes several. Order counts in the results: a newly chosen tag goes to the end.
 */
import { expect, test } from 'vitest'
import type { PolicyTag } from '@/services/policy'
import { choose, missingClasses, savedTags, type Choice } from './tagChoice'

const tag = (ID: number, TagClass: string): PolicyTag => ({ ID, TagName: `标签${ID}`, TagClass })
const SINGLE = { ClassName: '级别', Remarks: '单选' }
const SEVERAL = { ClassName: '产业' }
const [city, state] = [tag(1, '级别'), tag(2, '级别')]
const [sea, chips] = [tag(3, '产业'), tag(4, '产业')]
/**
 * Without an ID it marks a class whose choice was taken back.
 */
const freed: Choice = { TagClass: '级别' }

test.each([
  ['the first of a single-choice class', [sea], city, SINGLE, [sea, city]],
  ['another one replaces it', [city, sea], state, SINGLE, [sea, state]],
  ['freeing the only one leaves its class', [city, sea], city, SINGLE, [sea, freed]],
  ['a new choice takes the place of the class', [sea, freed], state, SINGLE, [sea, state]],
  ['freeing one of two that were saved', [city, state], city, SINGLE, [state]],
  ['a second of several', [sea], chips, SEVERAL, [sea, chips]],
  ['freeing the last of several', [sea, city], sea, SEVERAL, [city]],
])('%s', (_, choices, tapped, tagClass, result) => {
  expect(choose(choices, tapped, tagClass)).toEqual(result)
})

// An empty list reports nothing, since a class needs such a mark to be missing.
test('a class that was never touched may stay without a choice', () => {
  expect(missingClasses([freed, sea], [SEVERAL, SINGLE])).toEqual(['级别'])
  expect(missingClasses([city], [SINGLE])).toEqual([])
  expect(missingClasses([], [SINGLE])).toEqual([])
})

test('classes without a choice aren’t saved', () => {
  expect(savedTags([freed, { ...sea, TagCode: 'hy' }])).toEqual([{ ID: 3, Name: '标签3', Code: 'hy' }])
})
