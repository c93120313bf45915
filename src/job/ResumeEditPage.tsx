/*
 * Edits the résumé in a form built from `resumeSections`. Mounting asks for what is stored, and
 * until the answer sets `hasResume` neither the fields nor the save button are drawn. Each input
 * reads and writes the model's state under its own key, and the page hands its checks and its way
 * of sending to the base class.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { RequestFormPage, type Check } from '@/components/form'
import {
  Button,
  DatePicker,
  formatDate,
  InputRow,
  ListPlaceholder,
  Row,
  template,
  TextAreaRow,
  type Id,
} from '@/corekit'
import './myjobedit.model'
import { resumeFields, resumeSections } from './resumeFields'

const EARLIEST = '1960-02-01'

/** Writes the résumé. What is stored must have come before, or a save would make a second one. */
class ResumeEditPage extends RequestFormPage<'myjobedit'> {
  override headerContent = '我的简历'
  override needsSignIn = true
  override sentText = '保存成功'
  override sentSeconds = 1

  override componentDidMount() {
    this.dispatch({ type: 'myResume' })
  }

  override rules() {
    // Fields without rules add no check. `BirthDate` gives its value, then 出生日期 and `required`:
    // its `name` goes before its label 出生年月.
    return resumeFields.flatMap(({ key, label, name = label, rules }): Check[] =>
      rules ? [[this.props.state[key], name, ...rules]] : [],
    )
  }

  /**
   * The callback gets the id that was already there, or the one that a first save returns.
   */
  override send(callback: (id: Id) => void) {
    return this.dispatch({ type: 'saveResume', callback })
  }

  override renderBody() {
    // Compared with undefined on purpose: `hasResume` is false for somebody without a résumé, who
    // must still get the form.
    if (this.props.state.hasResume === undefined) return <ListPlaceholder />
    return resumeSections.map(({ title, fields }) => (
      <List key={title} mode="card" header={title}>
        {fields.map(field => this.renderField(field))}
      </List>
    ))
  }

  private renderField({ key, label, kind, rules }: (typeof resumeFields)[number]) {
    const { value, onChange } = this.field(key)
    // Any list of rules marks the row as required, so a rule on format alone would mark an
    // optional field too.
    const common = { label, required: rules !== undefined }
    if (kind === 'lines') {
      return (
        <TextAreaRow
          key={key}
          label={label}
          grows
          rows={3}
          value={value}
          placeholder={`请输入${label}`}
          onChange={onChange}
        />
      )
    }
    if (kind !== 'date') {
      const type = kind === 'number' ? 'decimal' : 'text'
      return (
        <InputRow key={key} {...common} type={type} value={value} placeholder={`请输入${label}`} onChange={onChange} />
      )
    }
    // The picked date is stored as formatted text, not as a Date. Only the birth date is capped at
    // today; the dates of employment get no maximum.
    return (
      <DatePicker
        key={key}
        title={`请选择${label}`}
        min={EARLIEST}
        max={key === 'BirthDate' ? new Date() : undefined}
        value={value}
        onOk={date => onChange(formatDate(date))}
      >
        {trigger => <Row {...common} placeholder={`请选择${label}`} {...trigger} />}
      </DatePicker>
    )
  }

  override renderFooter() {
    if (this.props.state.hasResume === undefined) return null
    return (
      <FootBar>
        <Button block color="primary" size="large" busyText="保存中..." onClick={() => this.submit()}>
          保存
        </Button>
      </FootBar>
    )
  }
}

export default template(ResumeEditPage, 'myjobedit')
