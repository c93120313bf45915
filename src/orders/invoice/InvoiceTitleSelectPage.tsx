import { ChoicePage, type ChoiceProps } from '@/components/form'
import { Button, template } from '@/corekit'
import type { InvoiceTitle } from '@/services/cash'
import type { InvoiceType } from './invoiceKinds'
import './invoiceSelect.model'

interface Options {
  /** Only titles of this kind are offered. */
  invoiceType: InvoiceType
  /** Opens the page for a new title. */
  goAdd: () => void
}

/** Chooses one of the person's saved invoice titles. */
class InvoiceTitleSelectPage extends ChoicePage<'invoiceSelect', InvoiceTitle, Options> {
  override headerContent = '选择发票抬头'

  /** Titles may have been added since the last time. */
  override componentDidUpdate(before: ChoiceProps<InvoiceTitle>) {
    if (this.props.isOpen && !before.isOpen) this.search('')
  }

  override load(index: number) {
    return this.dispatch({ type: 'invoiceTitleGetPaged', index, invoiceType: this.props.invoiceType })
  }

  override nameOf({ Title }: InvoiceTitle) {
    return Title
  }

  private add() {
    this.props.close()
    this.props.goAdd()
  }

  override renderMoreButtons() {
    return <Button onClick={() => this.add()}>新增</Button>
  }
}

export default template(InvoiceTitleSelectPage, 'invoiceSelect')
