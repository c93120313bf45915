/*
 * Lists saved invoice titles and loads page 1 on mount. Adding and changing happen on the edit
 * page, reached by an address that carries id and kind. Deleting asks first and then loads the
 * list again from page 1.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { TrackingEvents } from '@/components/tracking'
import { alert, Button, ListComponent, setEventWithLabel, template, toast } from '@/corekit'
import type { InvoiceTitle } from '@/services/cash'
import './invoice.model'
import './invoice-card.css'
import { InvoiceSubject, InvoiceType, subjectOf } from './invoiceKinds'

/** The person's saved invoice titles, to add, change and delete. */
class InvoiceTitleListPage extends ListComponent.Base<'invoiceTitle'> {
  override headerContent = '发票抬头'
  override needsSignIn = true
  override NoDataText = '暂无发票抬头'
  override barShadow = true

  override componentDidMount() {
    this.load(1)
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getInvoiceTitleList', pageIndex, pages })
  }

  /**
   * Dispatches the deletion only from the confirm button, as the cancel button has no handler. The
   * callback travels with the action, so the event and the message wait until the model calls it.
   */
  deleteInvoiceBtn({ ID }: InvoiceTitle) {
    const callback = () => {
      setEventWithLabel(TrackingEvents.invoiceRiseDelete)
      // The reload is handed to the toast as its callback. Starting from page 1 avoids shifted
      // pages, since a deletion moves each later title up by one.
      toast.success('已删除发票', 2, () => this.load(1))
    }
    alert('操作提示', '是否确认删除？', [
      { text: '取消' },
      { text: '确认', onPress: () => this.dispatch({ type: 'invoiceTitleDelete', params: ID, callback }) },
    ])
  }

  override renderHeaderRight() {
    // The edit page takes id 0 for a new title and starts it as COMMONINVOICE.
    const add = () => this.goTo(`edit/0/${InvoiceType.COMMONINVOICE}`)
    return <BarIcon name="plus" label="新增发票抬头" onClick={add} />
  }

  override renderItemsContent(title: InvoiceTitle) {
    // Decides three things on the card: the style of the kind, whether the name is labelled as a
    // title or a company, and whether the tax number is shown, which a personal title goes
    // without.
    const isPersonal = subjectOf(title.InvoiceTypeID) === InvoiceSubject.PERSON
    return (
      <article className="card invoice-card">
        <header>
          <span>
            发票类型：
            <span className={`invoice-kind ${isPersonal ? 'is-personal' : ''}`}>{title.InvoiceType}</span>
          </span>
          {title.InvoiceStatus}
        </header>
        <p>
          {isPersonal ? '发票抬头' : '公司名称'}：{title.Title}
        </p>
        {!isPersonal && <p>纳税标识：{title.TaxID}</p>}
        <footer>
          <Button size="small" onClick={() => this.goTo(`edit/${title.ID}/${InvoiceType.COMMONINVOICE}`)}>
            修改
          </Button>
          <Button size="small" color="danger" fill="outline" onClick={() => this.deleteInvoiceBtn(title)}>
            删除
          </Button>
        </footer>
      </article>
    )
  }
}

export default template(InvoiceTitleListPage, 'invoiceTitle')
