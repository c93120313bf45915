/*
 * Holds the newest update for the page that shows its remark.
 */
import { app } from '@/corekit'
import { appVersionService, HOT_UPDATE, type AppVersion } from './appVersion'

const model = app.model({
  namespace: 'aboutversion',
  /** Null when there is none. */
  state: {} as { hotversion?: AppVersion | null },
  effects: {
    async getNewHotAppVersion(_, fx) {
      fx.put({ type: 'showLoading' })
      // An absent answer becomes null, so that the page can tell it from undefined, the state
      // before any answer.
      fx.input({ hotversion: (await appVersionService.getAppVersion(HOT_UPDATE)) ?? null })
      fx.put({ type: 'hideLoading' })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    aboutversion: typeof model
  }
}
