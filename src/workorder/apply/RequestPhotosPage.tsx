import { PictureDetail } from '@/components/viewer/PictureDetail'
import { RetryButton, template, ViewComponent, type Id } from '@/corekit'
import './apply-sections.css'
import './applyDetail.model'

/** The photos that a request was sent with, where there are any. */
class RequestPhotosPage extends ViewComponent.Base<'applyDetail', never, { id: Id }> {
  override componentDidMount() {
    this.refresh()
  }

  /** Photos may still be on their way when somebody looks at what was just sent. */
  override refresh() {
    const data = { BindTableName: 'KXServiceOrder', BindTableID: this.props.id, customType: 0 }
    this.dispatch({ type: 'getPictures', data })
  }

  private renderPhotos() {
    const { pictureData } = this.props.state
    if (!pictureData) return this.failureText && <RetryButton onRetry={() => this.retry()} />
    return pictureData.length > 0 && <PictureDetail files={pictureData.map(({ ID, Url }) => ({ id: ID, url: Url }))} />
  }

  override renderBody() {
    const photos = this.renderPhotos()
    return (
      photos && (
        <section className="card apply-block">
          <h2 className="card-title">图片信息</h2>
          {photos}
        </section>
      )
    )
  }
}

export default template(RequestPhotosPage, 'applyDetail')
