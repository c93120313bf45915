/*
 * Shows the app's version, whether an update waits, and the ways to the release notes, the
 * agreement and the privacy policy. On mounting it asks the about model for the newest update; the
 * answer lands in the state, and renderBody compares it with the update that is installed.
 */
import { List } from 'antd-mobile'
import logo from '@/assets/pictures/logo-mark.svg'
import {
  checkNewVersion,
  getHotUpdateVersion,
  getVersion,
  hostSettings,
  Row,
  share,
  template,
  ViewComponent,
} from '@/corekit'
import './about.model'
import { isNewer } from './appVersion'
import './setting.css'

/** Taps within this time after the last one don't start another check. */
const PAUSE = 5000

class AboutPage extends ViewComponent.Base<'about'> {
  override headerContent = '关于'
  /**
   * Starts one pause below zero so that the first tap counts even right after loading: at 1200 ms
   * the difference is 6200, which is over 5000.
   */
  private lastTap = -PAUSE

  override componentDidMount() {
    this.dispatch({ type: 'getNewAppVersion' })
  }

  switchVersion() {
    this.input({ versionSwitch: !this.props.state.versionSwitch })
  }

  recommend() {
    const { title = '', content = '', logo = '', url = '' } = hostSettings.server.shareApp ?? {}
    // It rejects when the person changes their mind.
    share(title, content, logo, url).catch(() => undefined)
  }

  checkVersion() {
    const now = performance.now()
    if (now - this.lastTap >= PAUSE) checkNewVersion()
    // Set by ignored taps too, so the pause starts anew each time. After taps at 0 s and 3 s, one
    // at 7 s is still ignored, being only 4 s after the last.
    this.lastTap = now
  }

  override renderBody() {
    const { version, versionSwitch } = this.props.state
    // As long as either version is undefined this is false, and the row reads as up to date.
    const hasUpdate = isNewer(version?.Version, getHotUpdateVersion())
    return (
      <>
        <div className="about-head">
          <img src={logo} alt="澄衡" />
          <button type="button" onClick={() => this.switchVersion()}>
            {versionSwitch ? `版本号(K): ${getVersion() ?? '0.0'}` : `版本号(R): ${getHotUpdateVersion() ?? '0.0.0'}`}
          </button>
        </div>
        <List mode="card">
          <Row label="新功能介绍" onClick={() => this.goTo('version')} />
          <Row label="推荐给好友" arrow={false} onClick={() => this.recommend()} />
          <Row
            label="版本更新"
            extra={hasUpdate ? '有新版本更新' : '已是最新版本'}
            onClick={() => this.checkVersion()}
          />
        </List>
      </>
    )
  }

  override renderFooter() {
    return (
      <div className="about-foot">
        <button type="button" onClick={() => this.goTo('agreement')}>
          用户协议
        </button>
        <button type="button" onClick={() => this.goTo('tactics')}>
          隐私政策
        </button>
      </div>
    )
  }
}

export default template(AboutPage, 'about')
