import { app, transformUrl, type Id } from '@/corekit'
import { fileConvertService } from '@/services/file'
import { fetchPdf } from './fetchPdf'

interface Preview {
  /** Of the copy that browsers can show. */
  previewUrl?: string
  /** That copy itself, where it is a PDF. */
  pdf?: Blob
  showloading?: boolean
}

const model = app.model({
  namespace: 'filespreview',
  state: {} as Preview,
  effects: {
    async preview({ data }: { data: Id }, fx) {
      fx.put({ type: 'showLoading' })
      const previewUrl = await fileConvertService.preview(data)
      const pdf = previewUrl ? await fetchPdf(transformUrl(previewUrl)) : undefined
      // A frame would show what the server says in its place.
      if (pdf !== null) fx.input({ previewUrl, pdf })
      fx.put({ type: 'hideLoading' })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    filespreview: typeof model
  }
}
