/*
 * Shows a colleague's card with buttons to text, mail or call. Mounting dispatches the id from the
 * route, and the model answers either with the record or with the mark of a stranger. The body has
 * a view for each of these and one for waiting, while the footer needs the record. Each button
 * records its event before it opens anything.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { dialPrompt } from '@/components/dialPrompt'
import { Icon } from '@/components/icon/Icon'
import { StatusTag } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import { Button, NoData, openContact, Row, setEventWithLabel, template, ViewComponent } from '@/corekit'
import { PersonHead } from '../PersonHead'
import { RecordWaiting } from '../RecordWaiting'
import './orvanecontactDetail.model'

/** The permission of somebody who is staff and nothing else. */
const STAFF_ALONE = '2'

/** A colleague's card, and the ways to reach them. */
class ContactDetailPage extends ViewComponent.Base<'orvanecontactDetail'> {
  override headerContent = '个人资料'
  override needsSignIn = true

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.contactView)
    this.dispatch({ type: 'getContactDetail', contactId: this.props.match.params.id ?? '' })
  }

  private text(mobile: string) {
    setEventWithLabel(TrackingEvents.contactSMS)
    openContact('sms', mobile)
  }

  private mail(address: string) {
    setEventWithLabel(TrackingEvents.contactEmail)
    openContact('mailto', address)
  }

  /**
   * Unlike a text or a mail, a call goes through dialPrompt and not through openContact.
   */
  private call(mobile: string) {
    setEventWithLabel(TrackingEvents.contactPhoneCall)
    dialPrompt(mobile)
  }

  override renderBody() {
    const { contactDetail, isStranger } = this.props.state
    // This has to come before the waiting view: the answer for a stranger brings no record, so in
    // the other order the page would go on waiting.
    if (isStranger) return <NoData text="通讯录中没有此联系人" />
    if (!contactDetail) return <RecordWaiting />
    // The ids are compared as one whole text, so the tags are active only if it is exactly the
    // staff id. All tags of a person get the same kind.
    const { Account, Permission = [], PermissionIDs } = contactDetail
    return (
      <>
        <PersonHead person={contactDetail}>
          {Permission.map(({ ID, Name }) => (
            <StatusTag key={ID} kind={PermissionIDs === STAFF_ALONE ? 'active' : 'over'}>
              {Name}
            </StatusTag>
          ))}
        </PersonHead>
        <List mode="card">
          <Row icon={<Icon name="phone-duotone" size={24} color={1} />} label={Account?.Mobile || '未填写手机号码'} />
          <Row icon={<Icon name="envelope-duotone" size={24} color={2} />} label={Account?.Email || '未填写邮箱'} />
        </List>
      </>
    )
  }

  override renderFooter() {
    const { contactDetail } = this.props.state
    if (!contactDetail) return null
    // A missing account or number becomes an empty text, which disables the call button.
    const { Mobile = '', Email = '' } = contactDetail.Account ?? {}
    return (
      <FootBar>
        <Button size="large" onClick={() => this.text(Mobile)}>
          发短信
        </Button>
        <Button size="large" onClick={() => this.mail(Email)}>
          发邮件
        </Button>
        <Button size="large" color="primary" disabled={!Mobile} onClick={() => this.call(Mobile)}>
          打电话
        </Button>
      </FootBar>
    )
  }
}

export default template(ContactDetailPage, 'orvanecontactDetail')
