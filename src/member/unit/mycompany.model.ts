/*
 * Loads the person's units for the page that switches between them; units is undefined while
 * loading and empty if there are none.
 */
import { app } from '@/corekit'
import type { UserUnit } from '@/services/oa'
import { ownUnits } from '@/session/unit'

/** The units to which the person belongs. */
const model = app.model({
  namespace: 'mycompany',
  state: {} as { units?: UserUnit[]; unit?: UserUnit },
  effects: {
    async getUserUnits(_, fx) {
      fx.input({ units: await ownUnits(fx) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    mycompany: typeof model
  }
}
