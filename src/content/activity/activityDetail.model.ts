/*
 * Holds what the detail page of an activity shows and loads it in independent parts. `initPage`
 * starts the registrations and the pictures without waiting and awaits the detail alone. Sharing
 * takes title, text and cover from the same state, so it uses what has been loaded by then.
 */
import '@/session/user.model'
import { readIfThere } from '@/components/readIfThere'
import { shareRecord } from '@/components/share/shareRecord'
import { TrackingEvents } from '@/components/tracking'
import { app, isAnonymous } from '@/corekit'
import { activityService, type Activity } from '@/services/activity'
import { pictureHttpService } from '@/services/file'

const TABLE = 'STDActivity'

const model = app.model({
  namespace: 'activityDetail',
  state: {} as {
    /** null: there is none. */
    activityDetail?: Activity | null
    /**
     * Undefined while loading; empty when there are none or the request failed.
     */
    pictures?: string[]
    /** The cover; the server has a drawing for activities without one. */
    pictureSrc?: string
    /** The person's registrations for this activity. */
    isRegisted?: Activity[]
  },
  effects: {
    async initPage({ id }: { id: number }, fx) {
      // Nobody waits for the count.
      activityService.addActivityView(id).catch(() => undefined)
      fx.put({ type: 'getRegistedStatus', data: { iD: id } })
      // Pictures are optional: a failure ends in an empty list, for which the page draws a default
      // image.
      fx.put({ type: 'getPictures', id, fail: () => fx.input({ pictures: [] }) })
      await fx.put({ type: 'getActivityDetail', id })
    },
    async getActivityDetail({ id }: { id: number }, fx) {
      fx.input({ activityDetail: await readIfThere(activityService.get(id)) })
    },
    async getPictures({ id }: { id: number }, fx) {
      const record = { BindTableName: TABLE, BindTableID: id }
      // If either request fails, neither result is stored.
      const [pictures, pictureSrc] = await Promise.all([
        pictureHttpService.getPictureUrls(record),
        pictureHttpService.getPictureUrl({ ...record, key: Date.now(), FileUsage: 1 }),
      ])
      // A cover whose address contains "Assets" is passed over by `coverOf` for the first of
      // `pictures`; with an empty list there is no cover at all.
      fx.input({ pictures: pictures ?? [], pictureSrc })
    },
    /** Signed out, nobody is registered. */
    async getRegistedStatus({ data }: { data: { iD: number } }, fx) {
      // A failed request throws here, before the state is touched, so registrations noted earlier
      // survive.
      const answer = isAnonymous() ? undefined : await activityService.Registed(data)
      fx.input({ isRegisted: answer?.Items || [] })
    },
    async startShareActivity({ id }: { id: number }, fx) {
      // May still be undefined or null, hence the optional access to title and text below.
      const { activityDetail } = fx.state
      await shareRecord({
        bindTableName: TABLE,
        bindTableID: id,
        title: activityDetail?.Title,
        markup: activityDetail?.ContentHTML,
        picture: coverOf(fx.state),
        ViewName: '活动分享',
        ViewCode: 'Activity_Share',
        events: {
          qq: TrackingEvents.myActivityQQShare,
          weixin: TrackingEvents.myActivityWeChatShare,
          weibo: TrackingEvents.myActivityWeiboShare,
          qqspace: TrackingEvents.myActivitySpaceShare,
        },
      })
    },
  },
})

/** The picture of shares: in place of the server's own drawing the first there is. */
export const coverOf = ({ pictures, pictureSrc }: { pictures?: string[]; pictureSrc?: string }) =>
  pictureSrc?.includes('Assets') ? pictures?.[0] : pictureSrc

declare module '@/corekit' {
  interface Models {
    activityDetail: typeof model
  }
}
