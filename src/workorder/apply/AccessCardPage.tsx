/*
 * Shows the door card with a hint on its use, and offers to share the page's address from the
 * header. Somebody who isn't signed in is sent to the login instead of the share sheet.
 */
import card from '@/assets/pictures/access-card.svg'
import { BarIcon } from '@/components/bar/BarIcon'
import { Button, isAnonymous, Mobclick, pageAddress, share, template, ViewComponent } from '@/corekit'
import './access-card.css'

/** What a visitor holds against the readers at the park's doors. */
class AccessCardPage extends ViewComponent.Base {
  override headerContent = '二维门禁卡'
  override bodyClass = 'white-bg'

  /**
   * The event is recorded without waiting for the sheet, so it counts an opened sheet even if the
   * person closes it again.
   */
  private share() {
    if (isAnonymous()) return this.goTo('login')
    // Nothing is shared when the person closes the sheet.
    share('门禁二维码', '', '', pageAddress.linkTo()).catch(() => undefined)
    Mobclick.onEventWithLabel('thirdshare', '第三方分享')
  }

  override renderHeaderRight() {
    // A page for which isShared holds gets no share button.
    return !pageAddress.isShared && <BarIcon name="share-network" label="分享" onClick={() => this.share()} />
  }

  override renderBody() {
    return (
      <div className="access-card">
        <img src={card} alt="" width={200} height={205} />
        <p className="card-title">澜栖动态门禁二维码</p>
        <Button color="primary" size="large" onClick={() => this.goTo('/index')}>
          返回首页
        </Button>
        <small className="caption">
          将二维码置于门禁设备上识别即可开门；同一动态二维码不能重复使用，当再次开门时，需重新获取二维码。
        </small>
      </div>
    )
  }
}

export default template(AccessCardPage)
