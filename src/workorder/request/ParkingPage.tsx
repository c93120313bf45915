/*
 * Collects a request for a parking space: a first and a last day, a description and contact data.
 * The pickers and fields write to the model's state, rules checks it, and write turns it into the
 * order's fields, which OrderRequestPage.send lays over the common contact fields.
 */
import { List } from 'antd-mobile'
import type { Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { DatePicker, formatDate, fromToday, Row, template, Validators } from '@/corekit'
import type { Catalogue } from '@/services/park'
import { OrderRequestPage } from './OrderRequestPage'
import type { RequestForm } from './requestForms.model'

/**
 * The rules, the form and write all read the start through this, so the day that is checked is
 * also the one shown and sent. Without a start date fromToday isn't called.
 */
const firstDay = ({ startDate }: RequestForm) => startDate && fromToday(startDate)

/** Asks for a parking space for some days. */
class ParkingPage extends OrderRequestPage {
  override headerContent = '停车位申请'
  override readonly code = 'TCWSQ'
  override readonly browseEvent = TrackingEvents.parkingApplicationBrowse
  override sentEvent = TrackingEvents.submitParkingApplication

  override rules(): Check[] {
    const { endDate, description, contactName, contactMobile, contactEmail } = this.props.state
    const startDate = firstDay(this.props.state)
    // Days written yyyy-MM-dd sort as text in calendar order, so a start of 2024-05-12 with an end
    // of 2024-05-10 gives false. A missing day passes here, as the required rules report it. The
    // end picker's minimum alone isn't enough: moving the start later leaves endDate as it was.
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

  /**
   * These fields are spread last in send, so the undefined contactEmail overrides the one set
   * there and ContactEmail carries the address instead. The mobile number loses its white space on
   * the way, and FormXML holds JSON, not XML.
   */
  override write(form: RequestForm, { CatalogName }: Catalogue) {
    const { endDate, description = '', contactMobile, contactEmail } = form
    return {
      contactEmail: undefined,
      ContactEmail: contactEmail ?? '',
      ContactMobile: contactMobile?.replace(/\s/g, ''),
      Subject: `[${CatalogName}] ${description}`,
      Description: description,
      FormXML: JSON.stringify({ 开始使用时间: firstDay(form), 结束使用时间: endDate }),
    }
  }

  private renderDay(key: 'startDate' | 'endDate', title: string, value: string | undefined, min: Date | string) {
    return (
      <DatePicker title={title} min={min} value={value} onOk={day => this.change({ [key]: formatDate(day) })}>
        {trigger => <Row label={title} placeholder={`请选择${title}(必选)`} {...trigger} />}
      </DatePicker>
    )
  }

  override renderBody() {
    const today = new Date()
    const start = firstDay(this.props.state)
    return (
      <>
        <List mode="card" header="基本信息">
          {this.renderDay('startDate', '开始日期', start, today)}
          {this.renderDay('endDate', '结束日期', this.props.state.endDate, start || today)}
        </List>
        {this.renderDescription('申请描述', '请输入申请描述(必填)')}
        {this.renderContact('预订人信息')}
      </>
    )
  }
}

export default template(ParkingPage, 'parking')
