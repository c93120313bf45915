import { app, isWebAddress, transformUrl, type Id } from '@/corekit'
import { fileConvertService } from '@/services/file'
import { fetchPdf } from './fetchPdf'

interface Preview {
  /** Of the copy that browsers can show. */
  previewUrl?: string
  /** That copy itself, where it is a PDF. */
  pdf?: Blob
  showloading?: boolean
}

const PDF_ADDRESS = /^[^?#]+\.pdf(?=$|[?#])/i

const model = app.model({
  namespace: 'filespreview',
  state: {} as Preview,
  effects: {
    async preview({ data, isPdf }: { data: Id; isPdf: boolean }, fx) {
      fx.put({ type: 'showLoading' })
      const previewUrl = (await fileConvertService.preview(data)) ?? ''
      // Another server may show a PDF in a page of its own.
      const isNamedPdf = PDF_ADDRESS.test(previewUrl) || (isPdf && !isWebAddress(previewUrl))
      const pdf = previewUrl ? await fetchPdf(transformUrl(previewUrl), isNamedPdf) : undefined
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
