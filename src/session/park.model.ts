import { app, customEvent } from '@/corekit'
import { parkService, type Park } from '@/services/park'
import { currentPark } from './park'

/** What the phone keeps of a park for the start of the next visit, and the person's company there. */
const PARK_KEYS = [
  'homecacheService',
  'homecachePic',
  'homecachePolicy',
  'servicecacheModules',
  'CompanyID',
  'CompanyName',
]

/** The current park, for pages that show it. */
const model = app.model({
  namespace: 'park',
  shared: true,
  state: currentPark,
  effects: {
    /** Makes a park the current one. Whoever keeps something of a park hears the event "park", and drops it. */
    enter({ park: { ID, ParkName } }: { park: Park }, fx) {
      const before = currentPark().ParkID
      localStorage.setItem('ParkID', String(ID))
      localStorage.setItem('ParkName', ParkName)
      fx.put({ type: 'init' })
      if (!before || Number(before) === ID) return
      for (const key of PARK_KEYS) localStorage.removeItem(key)
      customEvent.emit('park')
    },

    /** Where another page than the home screen comes first: that offers the nearest park later on. */
    async find(_, fx) {
      if (currentPark().ParkID) return
      const park = (await parkService.get()).Items?.[0]
      if (park && !currentPark().ParkID) fx.put({ type: 'enter', park })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    park: typeof model
  }
}
