/*
 * Fetches the station's reading and keeps it, with the chosen tab, in a shared state.
 */
import { app } from '@/corekit'
import { iotService, type EnvironmentReading } from '@/services/iot'

/** Keeps the last reading for the whole visit. */
const model = app.model({
  namespace: 'environment',
  shared: true,
  state: {} as { detail?: EnvironmentReading; linkID?: number },
  effects: {
    async getEnvironmentMonitor(_: object, fx) {
      fx.put({ type: 'showLoading' })
      const detail = await iotService.getEnvironmentMonitor()
      // An empty answer leaves the earlier `detail` in place instead of overwriting it.
      if (detail) fx.input({ detail })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    environment: typeof model
  }
}
