/*
 * Loads an entered institution, the name of the signed-in user and the institution's pictures for
 * the detail page. Record and pictures are separate effects, so either can fail without the other.
 */
import '@/session/user.model'
import { app, type Id } from '@/corekit'
import { filePictureService, type AttachRecord, type TableBinding } from '@/services/file'
import { institutionService, type Institution } from '@/services/institution'

interface MyMarketInDetailState {
  myMarketInDetail?: Institution
  /** Of the person who reads it. */
  realName?: string
  pictureData?: AttachRecord[]
}

const model = app.model({
  namespace: 'myMarketInDetail',
  state: {} as MyMarketInDetailState,
  effects: {
    async getMyMarketInDetail({ data }: { data: Id }, fx) {
      // Record and user are awaited together, and input writes them at once, so the page doesn't
      // show the record with the name still to come.
      const [myMarketInDetail] = await Promise.all([
        institutionService.getDetail(data),
        fx.put({ type: 'user/getCurrentUser' }),
      ])
      fx.input({ myMarketInDetail, realName: fx.select('user')?.RealName })
    },
    async getMyMarketInPicture({ data }: { data: TableBinding }, fx) {
      fx.input({ pictureData: (await filePictureService.getAll({ ...data })) || [] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myMarketInDetail: typeof model
  }
}
