/*
 * Draws the form for booking a visit and keeps what is typed in the component's own state. Inputs
 * read their value from there, and each change writes back just its own field.
 */
import { List } from 'antd-mobile'
import { Button, DatePicker, InputRow, Row, template, TextAreaRow, ViewComponent } from 'corekit'
import './recommendhome.model'
import './referral.css'

/**
 * Evaluated once, when the module loads, so date and time start from the same moment.
 */
const opened = new Date()

/**
 * The text fields that row can bind. Each must be a key of state that holds a string, because row
 * reads and writes by this name.
 */
type Field = 'name' | 'phone' | 'company' | 'persons' | 'remark'

/** The form for a visit to the park. It only shows: nothing is sent from here. */
class VisitBookingPage extends ViewComponent.Base<'recommendhome'> {
  override headerContent = '预约参观'
  /**
   * Each picker replaces its own Date, so the day has to be read from date and the hour from time.
   */
  override state = { date: opened, time: opened, name: '', phone: '', company: '', persons: '', remark: '' }

  private row(label: string, field: Field) {
    // Typing 'Li' into the first row calls setState({ name: 'Li' }), which merges and leaves the
    // other fields alone.
    const change = (value: string) => this.setState({ [field]: value })
    return <InputRow label={label} placeholder="请输入" value={this.state[field]} onChange={change} />
  }

  override renderBody() {
    const { date, time, remark } = this.state
    return (
      <>
        <List mode="card">
          {this.row('预约人', 'name')}
          {this.row('联系电话', 'phone')}
          {this.row('公司名称', 'company')}
        </List>
        <List mode="card">
          <DatePicker title="选择日期" value={date} onOk={date => this.setState({ date })}>
            {trigger => <Row label="参观日期" {...trigger} />}
          </DatePicker>
          <DatePicker title="选择时间" mode="time" value={time} onOk={time => this.setState({ time })}>
            {trigger => <Row label="参观时间" {...trigger} />}
          </DatePicker>
          {this.row('参观人数', 'persons')}
          <TextAreaRow
            label="备注"
            rows={5}
            placeholder="小主留下您的备注说明~"
            value={remark}
            onChange={remark => this.setState({ remark })}
          />
        </List>
      </>
    )
  }

  override renderFooter() {
    return (
      <div className="referral-foot">
        <Button block color="primary" size="large">
          提交
        </Button>
      </div>
    )
  }
}

export default template(VisitBookingPage, 'recommendhome')
