/*
 * Lets a person turn messages on or off for this phone and choose the kinds that come. The main
 * switch is a flag in localStorage, copied into the component's state so that a change redraws the
 * page. The kinds go through the noticesetting model, which saves them on the server and then
 * stores the new list on the phone.
 */
import { List } from 'antd-mobile'
import { TrackingEvents } from '@/components/tracking'
import { browser, remember, setEventWithLabel, SwitchRow, template, ViewComponent } from '@/corekit'
import type { Scene } from '@/services/notification'
import { allScenes, takenScenes } from './noticesetting.model'
import './setting.css'

/**
 * Keyed by the scene's name. A scene with another name can still be switched, but no event is
 * recorded for it.
 */
const SCENE_EVENTS = new Map([
  ['服务通知', TrackingEvents.serviceNotificationMessageReceivingSetting],
  ['园区推送', TrackingEvents.parkPushMessageReceivingSetting],
  ['互动消息', TrackingEvents.interactiveMessageMessageReceivingSetting],
])

/** Which messages come to this phone. */
class NoticeSettingPage extends ViewComponent.Base<'noticesetting'> {
  override headerContent = '新消息通知'
  override needsSignIn = true
  /**
   * Only a stored '0' means off; a phone that has stored nothing starts with the switch on.
   */
  override state = { isOn: localStorage.getItem('notificationStatus') !== '0' }

  turn(isOn: boolean) {
    remember('notificationStatus', isOn ? '1' : '0')
    this.setState({ isOn })
    setEventWithLabel(TrackingEvents.messageReceivingSetting)
  }

  take(item: Scene, isTaken: boolean) {
    const event = SCENE_EVENTS.get(item.SceneName)
    if (event) setEventWithLabel(event)
    // Here take is the present standing, not the wanted one: with scenes 3 and 5 taken, a tap on 5
    // sends true, and the model keeps only 3.
    return this.dispatch({ type: 'postTake', item, take: isTaken })
  }

  override renderBody() {
    const { isOn } = this.state
    // Both lists are read from storage on each draw. The model stores the new list before it
    // changes its state, so a redraw after that finds it.
    const scenes = allScenes()
    const taken = takenScenes() ?? []
    return (
      <>
        <List mode="card">
          <SwitchRow
            label="接收通知消息"
            description="请到系统设置里设置"
            checked={isOn}
            disabled={browser.versions.ios}
            onChange={isOn => this.turn(isOn)}
          />
        </List>
        {isOn && scenes.length > 0 && (
          <List mode="card" header="接收消息类型">
            {scenes.map(scene => {
              const isTaken = taken.includes(scene.ID)
              return (
                <SwitchRow
                  key={scene.ID}
                  label={scene.SceneName}
                  checked={isTaken}
                  onChange={() => this.take(scene, isTaken)}
                />
              )
            })}
          </List>
        )}
        <p className="caption setting-tip">
          更改通知样式，请在设备的“设置&quot;-”通知中心“-功能中，找到应用程序“澄衡”进行修改。
        </p>
      </>
    )
  }
}

export default template(NoticeSettingPage, 'noticesetting')
