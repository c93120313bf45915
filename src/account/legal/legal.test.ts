import { expect, test } from 'vitest'
import { classicAgreement } from './classicAgreement'
import { privacyPolicy } from './privacyPolicy'
import { userAgreement } from './userAgreement'

const operator = { company: '示例科技有限公司', app: '示例', phone: '10000' }
const numerals = '一二三四五六七八九十'

/** The last part of a printed number: 3 for "5.1.3 ", "（3）", "3) " and "c) ". */
const ordinal = (text: string) => {
  const [, number, letter] = /^[（(]?(?:\d+\.)*(?:(\d+)|([a-z]))[）) ]/.exec(text) ?? []
  return letter ? letter.charCodeAt(0) - 96 : Number(number)
}

// The texts refer to each other's numbers, and people cite them: a clause put in or taken out must renumber the rest.
test.each(Object.entries({ userAgreement, privacyPolicy, classicAgreement }))(
  '%s has no gap in its numbers',
  (_, text) => {
    text(operator).sections.forEach(({ heading, clauses }, index) => {
      const chapter = index + 1
      expect(Number.parseInt(heading, 10) || numerals.indexOf(heading.charAt(0)) + 1).toBe(chapter)

      const numbered = clauses
        .map(clause => (typeof clause === 'string' ? clause : clause.text))
        .filter(it => /^\d/.test(it))
      numbered.forEach((clause, at) => expect(clause.startsWith(`${chapter}.${at + 1} `), clause).toBe(true))

      const lists = clauses.flatMap(clause => (typeof clause === 'string' ? [] : [clause.items]))
      lists.forEach(items => expect(items.map(ordinal)).toEqual(items.map((_, at) => at + 1)))
    })
  },
)
