/*
 * Asks step by step for an invoice: whether, for whom, of which kind and with which title. The
 * answers live in the parent form, come in as choice and go back through onChange; only the open
 * state of the title list is kept here. Each row appears once the answers before it are given, and
 * changing an earlier answer drops the chosen title. The embedded title page reports its pick
 * through confirmSelect.
 */
import { List } from 'antd-mobile'
import { Fragment } from 'react'
import { Picker, Row, SwitchRow, template, ViewComponent } from '@/corekit'
import { NO_INVOICE, type InvoiceChoice } from './invoiceChoice'
import { InvoiceSubject, invoiceSubjectOptions, InvoiceType, invoiceTypeOptions } from './invoiceKinds'
import './invoiceSelect.model'
import InvoiceTitleSelectPage from './InvoiceTitleSelectPage'

interface InvoiceBlockProps {
  /** The state of the form will do. */
  choice: InvoiceChoice
  /**
   * Gets only the fields that changed. Picking a title sends just invoice, for instance, so the
   * owner has to merge the rest from what it holds.
   */
  onChange: (changed: InvoiceChoice) => void
}

/** The part of an order form that asks whether and to whom an invoice is made out. */
class InvoiceBlock extends ViewComponent.Base<'invoiceSelect', never, InvoiceBlockProps> {
  override state = { isOpen: false }

  /** The next order starts without an invoice. */
  override componentWillUnmount() {
    this.props.onChange(NO_INVOICE)
  }

  /**
   * Has the chosen title looked up again by its ID, with onGone to empty the choice. Without a
   * chosen title nothing is dispatched.
   */
  override refresh() {
    const { invoice } = this.props.choice
    if (invoice)
      this.dispatch({ type: 'checkTitle', ID: invoice.ID, onGone: () => this.props.onChange({ invoice: null }) })
  }

  /** Another subject or kind has titles of its own. */
  change(changed: InvoiceChoice) {
    this.dispatch({ type: 'Init' })
    // invoice is cleared first and the changed fields are laid over it. Choosing a person, for
    // example, sends invoice null together with the person subject and PERSONINVOICE.
    this.props.onChange({ invoice: null, ...changed })
  }

  /**
   * Arrow fields keep this bound, as open and close are handed on as bare callbacks.
   */
  open = () => this.setState({ isOpen: true })
  close = () => this.setState({ isOpen: false })

  override renderBody() {
    // A person has a single kind, set along with the subject, so the kind row is drawn for
    // companies only. A company starts with invoiceType null and has to pick one.
    const { check, comOrPerType } = this.props.choice
    return (
      <List mode="card" header="发票信息">
        <SwitchRow
          label="是否开发票"
          checked={check}
          onChange={check => this.change({ check, comOrPerType: null, invoiceType: null })}
        />
        {check && (
          <Picker
            title="请选择发票主体"
            options={invoiceSubjectOptions}
            value={comOrPerType ? [comOrPerType] : []}
            onOk={([subject = InvoiceSubject.COMPANY]) =>
              this.change({
                comOrPerType: subject,
                invoiceType: subject === InvoiceSubject.PERSON ? InvoiceType.PERSONINVOICE : null,
              })
            }
          >
            {trigger => <Row label="发票主体" placeholder="请选择" {...trigger} />}
          </Picker>
        )}
        {check && comOrPerType === InvoiceSubject.COMPANY && this.renderKind()}
        {check && comOrPerType && this.renderTitle()}
      </List>
    )
  }

  private renderKind() {
    // With no kind yet the picker gets an empty value; confirming without a selection falls back
    // to SPECIALLYINVOICE.
    const { invoiceType } = this.props.choice
    return (
      <Picker
        title="请选择发票类型"
        options={invoiceTypeOptions}
        value={invoiceType ? [invoiceType] : []}
        onOk={([kind = InvoiceType.SPECIALLYINVOICE]) => this.change({ invoiceType: kind })}
      >
        {trigger => <Row label="发票类型" placeholder="请选择" {...trigger} />}
      </Picker>
    )
  }

  private renderTitle() {
    const { invoiceType, invoice } = this.props.choice
    // A company that has not picked its kind gets no title rows, and the title page is never
    // embedded without a kind. Further down, the Fragment keyed by invoiceType remounts that page
    // when the kind changes, so nothing it holds carries over.
    if (!invoiceType) return null
    const isSpecial = invoiceType === InvoiceType.SPECIALLYINVOICE
    return (
      <>
        <Row label="发票抬头" value={invoice?.Title} placeholder="请选择" onClick={this.open} />
        {invoiceType !== InvoiceType.PERSONINVOICE && (
          <Row label="纳税识别号" value={invoice?.TaxID} placeholder="请选择" onClick={this.open} />
        )}
        {isSpecial && invoice?.BankName && <Row label="开户银行" value={invoice.BankName} />}
        {isSpecial && invoice?.BankAccount && <Row label="开户账号" value={invoice.BankAccount} />}
        <Fragment key={invoiceType}>
          {this.renderEmbeddedView(InvoiceTitleSelectPage, {
            isOpen: this.state.isOpen,
            close: this.close,
            confirmSelect: invoice => {
              this.close()
              this.props.onChange({ invoice })
            },
            // The 0 in the address stands for a new title, and the kind goes along so that the
            // edit page starts with it. isOpen is left as it is.
            goAdd: () => {
              this.props.onChange({ invoice: null })
              this.goTo(`invoice/edit/0/${invoiceType}`)
            },
            invoiceType,
          })}
        </Fragment>
      </>
    )
  }
}

export default template(InvoiceBlock, 'invoiceSelect')
