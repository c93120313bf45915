import { app } from '@/corekit'

/** Which explanation of the referral page is open. */
const model = app.model({
  namespace: 'recommendhome',
  shared: true,
  state: {} as { modalVisible?: boolean; modalVisible2?: boolean },
})

declare module '@/corekit' {
  interface Models {
    recommendhome: typeof model
  }
}
