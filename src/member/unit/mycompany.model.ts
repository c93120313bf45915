import { app } from '@/corekit'
import { oaUserAuthService, type UserUnit } from '@/services/oa'

/** The units to which the person belongs. */
const model = app.model({
  namespace: 'mycompany',
  state: {} as { units?: UserUnit[]; unit?: UserUnit },
  effects: {
    async getUserUnits(_, fx) {
      fx.input({ units: (await oaUserAuthService.getUserUnits()) ?? [] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    mycompany: typeof model
  }
}
