import { app } from '@/corekit'
import { appVersionService, HOT_UPDATE, type AppVersion } from './appVersion'

const model = app.model({
  namespace: 'about',
  // The chosen label stays for the visit.
  shared: true,
  state: {} as {
    version?: AppVersion
    /** The label shows the version of the installed app, not that of the last update. */
    versionSwitch?: boolean
  },
  effects: {
    async getNewAppVersion(_, fx) {
      fx.input({ version: await appVersionService.getAppVersion(HOT_UPDATE) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    about: typeof model
  }
}
