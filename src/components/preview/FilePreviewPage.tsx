import {
  Button,
  download,
  ImageAuto,
  previewFile,
  setNavigationTitle,
  StateView,
  template,
  transformUrl,
  ViewComponent,
} from '@/corekit'
import { FootBar } from '../bar/FootBar'
import './file-preview.css'
import './filespreview.model'
import { PdfFrame } from './PdfFrame'
import { readPreviewPath } from './previewPath'

/** What the server can turn into a page. */
const CONVERTIBLE = /\.(docx?|wps|xlsx?|pptx?|pdf)$/i
const PDF = /\.pdf$/i
/** What browsers draw by themselves. */
const PICTURE = /\.(jpe?g|jfif|gif|a?png|bmp|webp|avif|svg|ico)$/i

/** One attached file above the page that lists it; what can't be shown can be downloaded. */
class FilePreviewPage extends ViewComponent.Base<'filespreview'> {
  override headerContent = this.props.match.params.title
  override scrollable = false
  private readonly path = readPreviewPath(this.props.match.params.url ?? '')

  /** Not every path ends like its file. */
  private isOf(kind: RegExp) {
    return kind.test(this.path) || kind.test(this.props.match.params.title ?? '')
  }

  override componentDidMount() {
    const { title = '', previewid = '' } = this.props.match.params
    setNavigationTitle(title)
    if (!this.isOf(CONVERTIBLE)) return
    this.dispatch({ type: 'preview', data: previewid, isPdf: this.isOf(PDF), fail: () => undefined })
  }

  async download() {
    if (!(await previewFile(this.path))) download(this.path)
  }

  override renderBody() {
    const { previewUrl, pdf, showloading } = this.props.state
    if (this.isOf(PICTURE)) return <ImageAuto className="file-preview-picture" path={this.path} />
    // Some phones can't draw PDFs and would show an empty frame.
    if (pdf) return navigator.pdfViewerEnabled ? <PdfFrame file={pdf} /> : this.renderOffer()
    if (previewUrl)
      return <iframe className="file-preview" title="文件内容" sandbox="allow-scripts" src={transformUrl(previewUrl)} />
    if (showloading) return null
    return this.renderOffer()
  }

  private renderOffer() {
    const text = '文件格式不支持预览，请点击'
    return <StateView kind="empty" text={text} action="下载" onAction={() => void this.download()} />
  }

  override renderFooter() {
    return (
      <FootBar>
        <Button block size="large" onClick={() => this.download()}>
          下载
        </Button>
      </FootBar>
    )
  }
}

export default template(FilePreviewPage, 'filespreview')
