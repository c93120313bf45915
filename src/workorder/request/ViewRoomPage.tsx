/*
 * Collects a wish to be shown rooms: one text and the contact data. The text is kept as
 * description in the model's state, checked by rules and used twice by write, in the subject and
 * as the description.
 */
import { List } from 'antd-mobile'
import type { Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { template, TextAreaRow, Validators } from '@/corekit'
import type { Catalogue } from '@/services/park'
import { OrderRequestPage } from './OrderRequestPage'
import type { RequestForm } from './requestForms.model'

/** Asks to be shown rooms of the park. */
class ViewRoomPage extends OrderRequestPage {
  override headerContent = '预约看房'
  override readonly code = 'YYKF'
  override readonly ownTitle = '我的预约'
  override readonly browseEvent = TrackingEvents.parkViewRoom
  override sentEvent = TrackingEvents.parkSubmitViewRoom

  override rules(): Check[] {
    const { contactName, contactMobile, contactEmail, description } = this.props.state
    return [
      [contactName, '联系人姓名', Validators.required],
      [contactMobile, '手机号码', Validators.required, Validators.cellphone],
      [contactEmail, '邮箱', Validators.required, Validators.email],
      [description, '看房需求', Validators.required],
    ]
  }

  /**
   * The result is spread over the fields that send prepares, so contactEmail is blanked and the
   * address goes out as ContactEmail. Unlike the other forms here, the subject starts with a fixed
   * label and not with the catalogue's name, and SystemID is taken over from the catalogue.
   */
  override write({ description = '', contactEmail }: RequestForm, { SystemID }: Catalogue) {
    return {
      contactEmail: undefined,
      ContactEmail: contactEmail ?? '',
      Subject: `[预约看房] ${description}`,
      Description: description,
      SystemID,
      FormXML: '',
    }
  }

  override renderBody() {
    return (
      <>
        <List mode="card" header="看房需求">
          <TextAreaRow rows={3} placeholder="请输入看房需求(必填)" {...this.field('description')} />
        </List>
        {this.renderContact()}
      </>
    )
  }
}

export default template(ViewRoomPage, 'viewRoom')
