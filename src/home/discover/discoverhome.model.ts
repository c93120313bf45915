import { app } from '@/corekit'

/** How often people have tapped the tabs of "发现" since the app was opened. */
const model = app.model({
  namespace: 'discoverhome',
  shared: true,
  state: {} as { clickNum?: number },
})

declare module '@/corekit' {
  interface Models {
    discoverhome: typeof model
  }
}
