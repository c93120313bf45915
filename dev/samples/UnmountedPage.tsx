/*
 * Gathers views and route groups from several features on one page, so that they can be tried
 * together. On mounting it dispatches the loads for the myCertify and assistant models; their
 * state arrives as props and fills the rows as the answers come in. The embedded views are drawn
 * in place, while the rows under the last-but-one heading lead to routes that unmountedRoutes
 * nests below this page.
 */
import { List } from 'antd-mobile'
import { AccountInfoPage } from '@/account/profile/routes'
import { accountSafeRoutes } from '@/account/security/routes'
import { ImageUpload } from '@/components/attach'
import { checkMeetingRoomCertify } from '@/components/certifyGate'
import { Route, Row, template, ViewComponent, type Match } from '@/corekit'
import { fileRoutes } from '@/file/routes'
import { CertifyBadge, CertifyPromptBanner, certifyDetailRoutes, certifyRoutes } from '@/member/certify/routes'
import '@/session/myCertify.model'
import { IntegralBadge } from '@/member/integral/routes'
import { SwitchCompanyPage } from '@/member/unit/routes'
import { notificationTypeRoutes, notificationTypeTitles } from '@/message/assistant.model'
import { OrderCountGridPage } from '@/orders/routes'
import type { Notification } from '@/services/notification'
import { MyApplyPage } from '@/workorder/apply/routes'
import './controls.css'

/**
 * Each path is handed to goTo as it stands, so it needs a matching route below this page. Those
 * for account and unit are declared in unmountedRoutes itself.
 */
const PAGES = [
  { label: '个人信息', path: 'account' },
  { label: '账号与安全', path: 'safe' },
  { label: '切换企业', path: 'unit' },
  { label: '文件', path: 'file' },
]

/** What the features offer to whoever mounts or embeds it, and no page of the app does. */
class UnmountedPage extends ViewComponent.Base<never, 'myCertify' | 'assistant'> {
  override headerContent = '更多页面与控件'

  override componentDidMount() {
    // Without "as const" the names would widen to string, and the action type built from them
    // would no longer be a union of known effects. The four loads are started one after the other
    // without waiting.
    for (const type of ['getMember', 'getOrderCountAction', 'getStaffManagerList', 'getSohoByUser'] as const) {
      this.dispatch({ type: `myCertify/${type}` })
    }
    this.dispatch({ type: 'assistant/getNotification', param: { pageSize: 25, PageIndex: 1 } })
  }

  override renderBody() {
    const { member, applyCount, orderData, staffManagerData, sohoProjectItems } = this.props.myCertify
    // Undefined until the notifications are loaded, and the whole section is left out until then.
    // An empty list still draws its heading.
    const { Items: messages } = this.props.assistant
    return (
      <>
        {this.renderEmbeddedView(CertifyPromptBanner, {})}
        <List mode="card" header="标记">
          <div className="sample-line">
            {this.renderEmbeddedView(CertifyBadge, {})}
            {this.renderEmbeddedView(IntegralBadge, {})}
          </div>
        </List>
        {this.renderEmbeddedView(OrderCountGridPage, {})}
        {this.renderEmbeddedView(MyApplyPage, {})}
        <List mode="card" header="当前园区">
          <Row label="申请" extra={applyCount} />
          <Row label="订单" extra={orderData} />
          <Row label="同事" extra={staffManagerData?.Items?.length} />
          <Row label="SOHO入驻申请" extra={sohoProjectItems?.length} />
          <Row label="会议室预订" onClick={() => checkMeetingRoomCertify(member, '会议室预订')} />
        </List>
        {messages && (
          <List mode="card" header="园区小秘书">
            {messages.map(drawMessage)}
          </List>
        )}
        <List mode="card" header="页面">
          {PAGES.map(({ label, path }) => (
            <Row key={path} label={label} onClick={() => this.goTo(path)} />
          ))}
        </List>
        <List mode="card" header="单张图片">
          <div className="sample-pad">
            <ImageUpload single tableName="Sample" />
          </div>
        </List>
      </>
    )
  }
}

/** It names the page that it leads to: the samples don't have it. */
function drawMessage({ Delivery, Message }: Notification) {
  const isOf = ({ type }: { type: string }) => type === Message.BindTableName
  // A type without a known route leaves the extra text undefined. Otherwise the record's ID goes
  // between the two parts: "a/" and "/b" around 7 give "a/7/b".
  const route = notificationTypeRoutes.find(isOf)
  return (
    <Row
      key={Delivery.ID}
      label={notificationTypeTitles.find(isOf)?.title ?? '园区小秘书'}
      description={Message.Subject}
      extra={route && route.beforeUrl + Message.BindTableID + route.afterUrl}
    />
  )
}

/**
 * The page has no model of its own, hence undefined; the two names after it are the models whose
 * state it reads.
 */
const Page = template(UnmountedPage, undefined, 'myCertify', 'assistant')

/**
 * With an empty path in the outer match this gives /unmounted. The inner match shadows the outer
 * one, so the nested paths build on it, as in /unmounted/account.
 */
export const unmountedRoutes = (match: Match) => (
  <Route path={`${match.path}/unmounted`} component={Page}>
    {match => (
      <>
        <Route path={`${match.path}/account`} component={AccountInfoPage} />
        <Route path={`${match.path}/unit`} component={SwitchCompanyPage} />
        {accountSafeRoutes(match)}
        {fileRoutes(match)}
        {certifyRoutes(match)}
        {certifyDetailRoutes(match)}
      </>
    )}
  </Route>
)
