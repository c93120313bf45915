import { viewPictures } from '@/components/viewer'
import { PicturePicker, RetryButton, template, ViewComponent, type Id } from '@/corekit'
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
    const paths = pictureData.map(({ Url }) => Url)
    return (
      paths.length > 0 && (
        <PicturePicker
          className="readonly"
          canAdd={false}
          files={paths.map(url => ({ url }))}
          onImageClick={index => viewPictures(paths, index)}
        />
      )
    )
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
