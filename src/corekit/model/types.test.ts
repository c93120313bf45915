import { expect, test } from 'vitest'
import type { ViewComponent } from '../index'
import { model } from './app'
import type { Fx } from './types'

// The compiler reads these lines: one that it doesn't refuse any more fails the check.

const mistakes = [
  (fx: Fx<{ Title?: string }, 'ownEffect'>) => {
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
    // @ts-expect-error Nor has the own one.
    fx.put({ type: 'ownEfect', id: 1 })
    fx.put({ type: 'ownEffect', id: 1 })
    fx.put({ type: 'init' })
  },
  () => {
    const shared = { load: (_: object, fx: Fx<object, 'clear'>) => fx.put({ type: 'clear' }) }
    // @ts-expect-error Nobody answers what the shared effect puts.
    model({ namespace: 'without', state: {}, effects: { ...shared } })
    model({
      namespace: 'with',
      state: {},
      effects: {
        ...shared,
        reload(_: object, fx) {
          fx.put({ type: 'load' })
          fx.put({ type: 'clear' })
          // @ts-expect-error A model knows its effects and reducers.
          fx.put({ type: 'laod' })
        },
      },
      reducers: { clear: () => ({}) },
    })
  },
  (page: InstanceType<typeof ViewComponent.Base<'auth'>>) => {
    // @ts-expect-error A row can't be tied to an entry that isn't there.
    page.field('chages')
    page.field('changes')
  },
]

test('misspelt entries, effects and fields are refused before anything runs', () => {
  expect(mistakes).toHaveLength(3)
})
