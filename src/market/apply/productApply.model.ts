/*
 * Registers the store behind the product application, made wholly of the shared empty state and
 * effects.
 */
import { app } from '@/corekit'
import { directEffects, emptyApplication } from './directApplication'

const model = app.model({
  namespace: 'productApply',
  state: { ...emptyApplication },
  effects: directEffects,
})

declare module '@/corekit' {
  interface Models {
    productApply: typeof model
  }
}
