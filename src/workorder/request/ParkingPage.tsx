import { List } from 'antd-mobile'
import type { Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { DatePicker, formatDate, Row, template, Validators } from '@/corekit'
import type { Catalogue } from '@/services/park'
import { OrderRequestPage } from './OrderRequestPage'
import type { RequestForm } from './requestForms.model'

/** Asks for a parking space for some days. */
class ParkingPage extends OrderRequestPage {
  override headerContent = '停车位申请'
  override readonly code = 'TCWSQ'
  override readonly browseEvent = TrackingEvents.parkingApplicationBrowse
  override sentEvent = TrackingEvents.submitParkingApplication

  override rules(): Check[] {
    const { startDate, endDate, description, contactName, contactMobile, contactEmail } = this.props.state
    const isInOrder = !startDate || !endDate || startDate <= endDate
    return [
      [startDate, '开始时间', Validators.required],
      [endDate, '结束时间', Validators.required],
      [isInOrder, '开始时间不能大于结束时间', Validators.requiredTrue],
      [description, '申请描述', Validators.required],
      [contactName, '预订人姓名', Validators.required],
      [contactMobile, '手机号码', Validators.required, Validators.cellphone],
      [contactEmail, '邮箱', Validators.required, Validators.email],
    ]
  }

  override write(form: RequestForm, { CatalogName }: Catalogue) {
    const { startDate, endDate, description = '', contactMobile, contactEmail } = form
    return {
      contactEmail: undefined,
      ContactEmail: contactEmail ?? '',
      ContactMobile: contactMobile?.replace(/\s/g, ''),
      Subject: `[${CatalogName}] ${description}`,
      Description: description,
      FormXML: JSON.stringify({ 开始使用时间: startDate, 结束使用时间: endDate }),
    }
  }

  private renderDay(key: 'startDate' | 'endDate', title: string, min: Date | string) {
    return (
      <DatePicker
        title={title}
        min={min}
        value={this.props.state[key]}
        onOk={day => this.change({ [key]: formatDate(day) })}
      >
        {trigger => <Row label={title} placeholder={`请选择${title}(必选)`} {...trigger} />}
      </DatePicker>
    )
  }

  override renderBody() {
    const today = new Date()
    return (
      <>
        <List mode="card" header="基本信息">
          {this.renderDay('startDate', '开始日期', today)}
          {this.renderDay('endDate', '结束日期', this.props.state.startDate || today)}
        </List>
        {this.renderDescription('申请描述', '请输入申请描述(必填)')}
        {this.renderContact('预订人信息')}
      </>
    )
  }
}

export default template(ParkingPage, 'parking')
