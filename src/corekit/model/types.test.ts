import { expect, test } from 'vitest'
import type { ViewComponent } from '../index'
import type { Fx } from './types'

// The compiler reads these lines: one that it doesn't refuse any more fails the check.

const mistakes = [
  (fx: Fx<{ Title?: string }>) => {
    // @ts-expect-error No entry of the own state is called so.
    fx.input({ Titel: '会议室' })
    // @ts-expect-error Another kind of value.
    fx.input({ Title: 3 })
    // @ts-expect-error The other model has no such effect.
    fx.put({ type: 'auth/refesh' })
    // @ts-expect-error No model is called so.
    fx.put({ type: 'auht/refresh' })
    // @ts-expect-error Nor has it such an entry.
    fx.put({ type: 'auth/input', data: { chages: 1 } })
    fx.put({ type: 'auth/refresh' })
    fx.put({ type: 'ownEffect', id: 1 })
  },
  (page: InstanceType<typeof ViewComponent.Base<'auth'>>) => {
    // @ts-expect-error A row can't be tied to an entry that isn't there.
    page.field('chages')
    page.field('changes')
  },
]

test('misspelt entries, effects and fields are refused before anything runs', () => {
  expect(mistakes).toHaveLength(2)
})
