/*
 * Edits one invoice title in a form whose fields depend on its kind. The address gives the id and
 * the kind: id 0 means a new title, any other number a saved one that is fetched first. Typed text
 * goes into the model's state, and submit checks it there before dispatching an add or a change.
 * kindOptions reverses a copy, because reverse works in place and the array is shared with
 * InvoiceBlock.
 */
import { List } from 'antd-mobile'
import { SubmitBar } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { InputRow, ListPlaceholder, Picker, Row, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import { InvoiceSubject, invoiceSubjectOptions, InvoiceType, invoiceTypeOptions, subjectOf } from './invoiceKinds'
import { checkTitle, NO_TITLE, titleKind } from './invoiceTitle'
import './invoiceTitleEdit.model'
import type { TitleReceiver } from './invoiceTitleEdit.model'

interface InvoiceTitleEditProps {
  /** The order form that gets a new title. */
  receiver?: TitleReceiver
}

/** Here the usual kind comes first. */
const kindOptions = [...invoiceTypeOptions].reverse()

/** Adds an invoice title, or changes a saved one. */
class InvoiceTitleEditPage extends ViewComponent.Base<'invoiceTitleEdit', never, InvoiceTitleEditProps> {
  override headerContent = '发票抬头'
  override needsSignIn = true

  override componentDidMount() {
    // The kind from the address goes into the state before the request for a saved title starts,
    // and the subject is derived from it so that the two agree.
    const type = Number(this.props.match.params.intype) as InvoiceType
    this.input({ type, comOrPerType: subjectOf(type) })
    if (this.id) this.dispatch({ type: 'getInvoiceTitleEdit', data: this.id })
  }

  /** Nothing for a new title, whose address says 0. */
  get id() {
    const { id } = this.props.match.params
    // '0', a missing id and text that is no number all give undefined; '12' is returned as the
    // string it was.
    return Number(id) ? id : undefined
  }

  /** A saved title that couldn't be read must not be written over. */
  protected override hasContent() {
    // A new title is ready at once; a saved one only when its ID has reached the state. Both the
    // form and the submit bar wait for this.
    return !this.id || this.props.state.ID !== undefined
  }

  /** Each kind is typed from the start. */
  changeKind(type: InvoiceType) {
    // NO_TITLE is spread first, so that the new kind and its subject win over its blanks.
    this.input({ ...NO_TITLE, type, comOrPerType: subjectOf(type) })
  }

  submit() {
    const { state, receiver } = this.props
    const kind = titleKind(state.type)
    // Without a known kind there are no fields to check, so nothing is sent.
    if (!kind) return
    const wrong = checkTitle(kind, state)
    // checkTitle gives a list of complaints. They are joined by commas into one toast, and nothing
    // is dispatched.
    if (wrong.length) return toast.fail(wrong.join(), 1)
    // The same id that decided on fetching decides here between change and add. receiver goes
    // along only with a new title.
    return this.id
      ? this.dispatch({ type: 'modifyInvoiceTitle', id: this.id, callback: () => this.modified() })
      : this.dispatch({ type: 'submitInvoiceTitle', receiver, callback: () => this.added() })
  }

  private added() {
    toast.success('提交成功', 2, () => {
      // The kind is read when the toast's callback runs, while the page is still open; going back
      // comes last.
      if (this.props.state.type === InvoiceType.SPECIALLYINVOICE) setEventWithLabel(TrackingEvents.invoiceRiseAdd)
      this.goBack()
    })
  }

  private modified() {
    // Unlike in added, the event is recorded before the toast, and for COMMONINVOICE only.
    if (this.props.state.type === InvoiceType.COMMONINVOICE) setEventWithLabel(TrackingEvents.invoiceRisePost)
    toast.success('修改成功', 2, () => this.goBack())
  }

  override renderBody() {
    const { state } = this.props
    // What was typed before the saved title has come would write over it.
    if (!this.hasContent()) return <ListPlaceholder rows={2} />
    // An unknown kind gives no fields, and the card for them is left out. Each input reads and
    // writes the state under the same key that its field names.
    const { fields = [] } = titleKind(state.type) ?? {}
    return (
      <>
        <List mode="card">
          {this.renderSubject()}
          {state.comOrPerType === InvoiceSubject.COMPANY && (
            <Picker
              title="请选择发票类型"
              options={kindOptions}
              value={[state.type ?? InvoiceType.COMMONINVOICE]}
              onOk={([type = InvoiceType.COMMONINVOICE]) => this.changeKind(type)}
            >
              {trigger => <Row label="发票类型" placeholder="请选择发票类型" {...trigger} />}
            </Picker>
          )}
        </List>
        {fields.length > 0 && (
          <List mode="card" header="资质信息">
            {fields.map(({ key, name, placeholder }) => (
              <InputRow
                key={key}
                required
                label={name}
                placeholder={placeholder}
                {...(key === 'RegisterTel' && { type: 'phone', maxLength: 11 })}
                value={state[key]}
                onChange={text => this.input({ [key]: text })}
              />
            ))}
          </List>
        )}
      </>
    )
  }

  /** A room's form has fixed whom the invoice is for. */
  private renderSubject() {
    const { state, receiver } = this.props
    const subject = invoiceSubjectOptions.find(({ value }) => value === state.comOrPerType)
    // A plain row without a picker keeps the subject fixed; a company can still change its kind in
    // the row below.
    if (receiver === 'roomorder') return <Row label="发票主体" value={subject?.label} placeholder="请选择" />
    return (
      <Picker
        title="请选择发票主体"
        options={invoiceSubjectOptions}
        value={subject && [subject.value]}
        onOk={([chosen]) =>
          this.changeKind(chosen === InvoiceSubject.PERSON ? InvoiceType.PERSONINVOICE : InvoiceType.COMMONINVOICE)
        }
      >
        {trigger => <Row label="发票主体" placeholder="请选择" {...trigger} />}
      </Picker>
    )
  }

  override renderFooter() {
    // Hidden as long as a saved title is missing, so that a blank form can't be submitted over it.
    return this.hasContent() && <SubmitBar submit={() => this.submit()} />
  }
}

export default template(InvoiceTitleEditPage, 'invoiceTitleEdit')
