/*
 * Collects a visitor's details, a date and a time in the component's own state. The date is a
 * Date, while the time is kept apart as the three values of the picker's wheels, so changing one
 * leaves the other as it was. The text rows share one helper that writes each input back under its
 * field name.
 */
import { List } from 'antd-mobile'
import { Button, DatePicker, InputRow, Picker, Row, template, TextAreaRow, ViewComponent } from '@/corekit'
import './recommendhome.model'
import './referral.css'

/**
 * Read once, when the module loads, so the first date and time come from the same moment.
 */
const opened = new Date()

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** The wheels for the time: half of the day, hour, every second minute. */
const MINUTES = Array.from({ length: 30 }, (_, i) => ({ value: i * 2, label: `${twoDigits(i * 2)}分` }))
/**
 * Hour 0 is labelled 12, as on a twelve-hour clock, while its value stays 0; hour 1 reads 01时. All
 * hours share one list of minutes.
 */
const HOURS = Array.from({ length: 12 }, (_, i) => ({ value: i, label: `${twoDigits(i || 12)}时`, children: MINUTES }))
/**
 * The half's value plus the hour's value gives the hour of the day: 12 + 1 is 13.
 */
const HALVES = [
  { value: 0, label: '上午', children: HOURS },
  { value: 12, label: '下午', children: HOURS },
]

/** As the wheels show it. */
function timeOf(date: Date): number[] {
  const hour = date.getHours()
  const minute = date.getMinutes()
  // Odd minutes are rounded down, as the wheel has only even ones: 13:47 becomes [12, 1, 46], and
  // 00:05 becomes [0, 0, 4].
  return [hour < 12 ? 0 : 12, hour % 12, minute - (minute % 2)]
}

/**
 * The state keys that hold plain text; date, time and the like can't be passed to row by mistake.
 */
type Field = 'name' | 'phone' | 'company' | 'persons' | 'remark'

/** The form for a visit to the park. It only shows: nothing is sent from here. */
class VisitBookingPage extends ViewComponent.Base<'recommendhome'> {
  override headerContent = '预约参观'
  override state = { date: opened, time: timeOf(opened), name: '', phone: '', company: '', persons: '', remark: '' }

  private row(label: string, field: Field) {
    // setState merges, so only the named field changes and the others keep their text.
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
          <Picker title="选择时间" options={HALVES} value={time} onOk={time => this.setState({ time })}>
            {trigger => <Row label="参观时间" {...trigger} />}
          </Picker>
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
