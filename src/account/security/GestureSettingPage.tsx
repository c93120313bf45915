/*
 * Shows the host's gesture lock as a switch, and a way to change the pattern while it is on.
 */
import { List } from 'antd-mobile'
import { gesture, gusture, modifyGesture, Row, SwitchRow, template, ViewComponent } from '@/corekit'

/** The phone's gesture lock. The lock, its pattern and its screens belong to the host. */
class GestureSettingPage extends ViewComponent.Base {
  override headerContent = '手势设置'
  /**
   * `Number` lets a stored "1" count as well as 1.
   */
  override state = { checked: Number(gusture.isGusture) === 1 }

  /**
   * Keeps three places in step: the switch, the stored flag and the host's lock.
   */
  private change(checked: boolean) {
    this.setState({ checked })
    gusture.isGusture = checked ? 1 : 0
    gesture(checked)
  }

  override renderBody() {
    const { checked } = this.state
    return (
      <List mode="card">
        <SwitchRow label="显示手势轨迹" checked={checked} onChange={on => this.change(on)} />
        {checked && <Row label="修改手势密码" onClick={modifyGesture} />}
      </List>
    )
  }
}

export default template(GestureSettingPage)
