/*
 * Lists the settings, and shows more of them to a person who is signed in. Guests get only the
 * clearing of the cache and the about page; the rows for the account and the sign-out button
 * depend on isAuth, which is asked anew on each draw. Rows that lead to another page go through
 * open, which moves there and records the event, if the entry has one.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { Icon } from '@/components/icon/Icon'
import type { IconName } from '@/components/icon/names'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  callModal,
  clearCache,
  getHotUpdateVersionBefore,
  getVersionBefore,
  isAuth,
  Row,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
  type TrackingEvent,
} from '@/corekit'
import '@/session/user.model'
import './setting.css'

/**
 * The path is relative to this page and has to match a route that settingRoutes mounts beneath it.
 */
interface Entry {
  label: string
  icon: IconName
  path: string
  event?: TrackingEvent
}

/**
 * The place in this list also sets the icon's colour, (i % 3) + 1, so the four rows get 1, 2, 3
 * and 1.
 */
const settingUserMenus: Entry[] = [
  { label: '个人信息', icon: 'yonghu', path: 'info' },
  { label: '账号与安全', icon: 'anquan', path: 'safe', event: TrackingEvents.accountAndSecurity },
  { label: '意见反馈', icon: 'yijianfankui', path: 'create/yjfk', event: TrackingEvents.feedback },
  { label: '新消息通知', icon: 'newmessage', path: 'infoset', event: TrackingEvents.newsNotification },
]

class SettingPage extends ViewComponent.Base<'user'> {
  override headerContent = '设置'

  override componentDidMount() {
    // There is no current user to fetch for a guest.
    if (isAuth()) this.dispatch({ type: 'getCurrentUser' })
    // The next page shows these while it draws.
    getVersionBefore()
    getHotUpdateVersionBefore()
  }

  /**
   * Needs no label or icon, so the row for the about page can call it without being a full entry.
   */
  open({ path, event }: Pick<Entry, 'path' | 'event'>) {
    this.goTo(path)
    if (event) setEventWithLabel(event)
  }

  clear() {
    callModal('确认清除缓存吗?', async () => {
      // The message and the event wait for this: if clearing fails, neither follows.
      await clearCache()
      toast.success('清理成功!')
      setEventWithLabel(TrackingEvents.clearCache)
    })
  }

  override renderBody() {
    return (
      <>
        {isAuth() && (
          <List mode="card">
            {settingUserMenus.map((entry, i) => (
              <Row
                key={entry.path}
                icon={<Icon name={entry.icon} color={((i % 3) + 1) as 1 | 2 | 3} size={24} />}
                label={entry.label}
                onClick={() => this.open(entry)}
              />
            ))}
          </List>
        )}
        <List mode="card">
          <Row icon={<Icon name="wuyebaoxiu" color={1} size={24} />} label="清除缓存" onClick={() => this.clear()} />
          <Row
            icon={<Icon name="zu" color={2} size={24} />}
            label="关于我们"
            onClick={() => this.open({ path: 'about', event: TrackingEvents.aboutUs })}
          />
        </List>
      </>
    )
  }

  override renderFooter() {
    if (!isAuth()) return null
    return (
      <FootBar>
        <Button color="primary" size="large" onClick={() => this.dispatch({ type: 'logout' })}>
          退出登录
        </Button>
      </FootBar>
    )
  }
}

export default template(SettingPage, 'user')
