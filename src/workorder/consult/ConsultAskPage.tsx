/*
 * Lets a person put a question to the park as a work order. The fields and constants set here tell
 * OrderRequestPage what to name and track, rules() says what must be filled in, and write() turns
 * the form into the texts of the order.
 */
import { List } from 'antd-mobile'
import type { Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { InputRow, template, Validators } from '@/corekit'
import { OrderRequestPage } from '../request/OrderRequestPage'
import type { RequestForm } from '../request/requestForms.model'

/** Asks the park something. */
class ConsultAskPage extends OrderRequestPage {
  override headerContent = '园区咨询'
  override readonly code = 'YQZX'
  override readonly ownTitle = '我的咨询'
  override readonly ownEvent = TrackingEvents.myConsultView
  override readonly browseEvent = TrackingEvents.parkconsultBrowse
  override sentEvent = TrackingEvents.sbmitParkconsultApplication
  override sentText = '提交成功,请至个人中心关注审核状态'
  override sentSeconds = 2

  /**
   * The contact's checks come last, as its card does on the page.
   */
  override rules(): Check[] {
    const { title, description } = this.props.state
    return [
      [title, '咨询标题', Validators.required],
      [description, '详细描述', Validators.required],
      ...this.contactRules(),
    ]
  }

  /**
   * FormXML carries JSON in spite of its name. The title 停车 gives the subject "[园区咨询] 停车" and the
   * form {"标题":"停车"}.
   */
  override write({ title = '', description }: RequestForm) {
    return {
      Subject: `[园区咨询] ${title}`,
      Description: description,
      FormXML: JSON.stringify({ 标题: title }),
    }
  }

  override renderBody() {
    return (
      <>
        <List mode="card" header="基本信息">
          <InputRow label="咨询标题" placeholder="请输入咨询标题(必填)" {...this.field('title')} />
          {this.renderPhotos('咨询图片')}
        </List>
        {this.renderDescription('咨询描述', '请输入咨询描述(必填)')}
        {this.renderContact()}
      </>
    )
  }
}

export default template(ConsultAskPage, 'consultAsk')
