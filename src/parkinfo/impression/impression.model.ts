/*
 * Loads what the impression page shows, along one of two parallel paths: the park's own record or
 * the brief of its group. `initPage` picks the path, the answer is entered through `shown`, and a
 * further effect then fetches the pictures by the record's `ID`. Sharing later reads the same
 * state, so it depends on one of these paths having finished.
 */
import { app, transformUrl, type Id } from '@/corekit'
import { filePictureService, type PictureQuery } from '@/services/file'
import { mobileApiAppLoyaltyService } from '@/services/mobileApi'
import type { Park } from '@/services/park'
import { parkBaseService, type ParkBase, type ParkDetail } from '@/services/parkBase'
import { parkContentParkContentService } from '@/services/parkContent'
import { currentPark } from '@/session/park'

interface State {
  /** Empty for a park that tells nothing about itself. */
  parkImpressionDetailData?: Partial<ParkBase>
  /**
   * Read by `shareSuccess` for the park's short name.
   */
  parkInfon?: Park
  parkPictureAsync?: string[]
}

/**
 * For the pictures: if they fail, the text already entered stays and `parkPictureAsync` keeps its
 * value.
 */
const silently = () => undefined

/**
 * Turns a missing answer into an empty object rather than `undefined`, which the page takes for
 * still loading.
 */
const shown = (answer: ParkDetail | undefined): State => ({
  parkInfon: answer?.Park,
  parkImpressionDetailData: answer?.ParkBase ?? {},
})

/**
 * No answer becomes an empty list. The arrow function keeps `map` from passing the index to
 * `transformUrl` as a second argument.
 */
const picturesOf = async (record: PictureQuery) => ({
  parkPictureAsync: ((await filePictureService.getPictureUrls(record)) || []).map(path => transformUrl(path)),
})

/** What a park, or the group that runs it, shows of itself. */
const model = app.model({
  namespace: 'impression',
  state: {} as State,
  effects: {
    initPage({ isJTGK }: { isJTGK: boolean }, fx) {
      fx.put(isJTGK ? { type: 'getParkBrief' } : { type: 'getParkDetailAction', inpree: currentPark().ParkID })
    },

    // The text is entered before the pictures are asked for, so it needn't wait for them. Without
    // a `ParkBase` there is no `ID` to look pictures up by, and the effect ends there.
    async getParkDetailAction({ inpree }: { inpree: Id }, fx) {
      const answer = await parkBaseService.get(inpree)
      fx.input(shown(answer))
      if (answer?.ParkBase) fx.put({ type: 'getParkPicturesAction', ID: answer.ParkBase.ID, fail: silently })
    },

    async getParkPicturesAction({ ID }: { ID: number }, fx) {
      fx.input(await picturesOf({ BindTableName: 'kxpark', BindTableID: ID }))
    },

    // Same order as `getParkDetailAction`, but the record comes from another service, so its `ID`
    // must go to `getJTGKPictures`, which looks in the table `KXParkContent` instead of `kxpark`.
    async getParkBrief(_, fx) {
      const answer = await parkContentParkContentService.getParkBrief(currentPark().ParkID ?? '')
      fx.input(shown(answer))
      if (answer?.ParkBase) fx.put({ type: 'getJTGKPictures', ID: answer.ParkBase.ID, fail: silently })
    },

    async getJTGKPictures({ ID }: { ID: number }, fx) {
      fx.input(await picturesOf({ BindTableName: 'KXParkContent', BindTableID: ID, customType: 0 }))
    },

    /** Asks for the points of a share. */
    async shareSuccess(_, fx) {
      // Before loading, `base` is undefined, and for a park without data it is empty; in both
      // cases no request goes out.
      const { parkInfon: park, parkImpressionDetailData: base } = fx.state
      if (!base?.ID) return
      const record = { bindTableID: base.ID, bindTableName: 'STDPark', bindTableValue: park?.ShortName }
      await mobileApiAppLoyaltyService.getThirdShare(record)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    impression: typeof model
  }
}
