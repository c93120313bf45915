import { app, type Id } from 'corekit'
import { fileConvertService } from 'services/file'

const model = app.model({
  namespace: 'filespreview',
  state: {} as { previewUrl?: string; showloading?: boolean },
  effects: {
    async preview({ data }: { data: Id }, fx) {
      fx.put({ type: 'showLoading' })
      fx.input({ previewUrl: await fileConvertService.preview(data) })
      fx.put({ type: 'hideLoading' })
    },
  },
})

declare module 'corekit' {
  interface Models {
    filespreview: typeof model
  }
}
