/*
 * Lists invoices under status tabs. The open tab's status is kept in a field that load sends with
 * each request, so switching tabs means setting the field, emptying the list and loading page 1,
 * in that order. Each card leads on to the invoice's details and to its order.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { CardName } from '@/components/card/CardName'
import { TabStatusTag } from '@/components/tag/statusTabs'
import { TrackingEvents } from '@/components/tracking'
import { Button, ListComponent, setEventWithLabel, Tabs, template } from '@/corekit'
import type { Invoice } from '@/services/cash'
import './invoice.model'
import './invoice-card.css'
import { invoiceStatusTabs } from './invoiceStatus'

/** The invoices of the person's orders by their state. */
class InvoiceListPage extends ListComponent.Base<'invoice'> {
  override headerContent = '开票记录'
  override needsSignIn = true
  override NoDataText = '暂无开票记录'
  /**
   * A plain field, not state: nothing is drawn from it, and load must see a new value at once,
   * which setState would not promise.
   */
  private status = ''

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.invoiceView)
    this.load(1)
  }

  /**
   * Reads status at the moment of the call, so further pages keep the filter of the open tab.
   */
  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getInvoiceList', pageIndex, pages, status: this.status })
  }

  openTab(index: number) {
    // An index without a tab falls back to the initial status and records no event.
    const { status = '', event } = invoiceStatusTabs[index] ?? {}
    if (event) setEventWithLabel(event)
    this.status = status
    // What the other tab held must not stand under this one, should its invoices fail to come.
    this.dispatch({ type: 'init' })
    // Has to come after status is set, or the new tab would ask for the old one's invoices.
    this.load(1)
  }

  override renderHeaderRight() {
    return <BarIcon name="list-checks" label="发票抬头" onClick={() => this.goTo('title')} />
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={invoiceStatusTabs} onChange={index => this.openTab(index)} />
      </>
    )
  }

  override renderItemsContent(invoice: Invoice) {
    // ID opens the invoice and BindTableID the order it belongs to. Without an InvoiceNo the
    // heading shows the type instead, and the separate type line is dropped so that the type
    // doesn't appear twice.
    const { ID, BindTableID, InvoiceNo, InvoiceStatusID, InvoiceStatus, InvoiceType, Title, Subject } = invoice
    return (
      <article className="card invoice-card">
        <header>
          <CardName onOpen={() => this.goTo(`invoiceDetail/${ID}`)}>
            {InvoiceNo ? `发票编号：${InvoiceNo}` : `发票类型：${InvoiceType ?? ''}`}
          </CardName>
          <TabStatusTag tabs={invoiceStatusTabs} status={InvoiceStatusID} />
        </header>
        {InvoiceNo && <p>发票类型：{InvoiceType}</p>}
        <p>发票抬头：{Title}</p>
        <p>发票内容：{Subject}</p>
        <p>发票合计：{invoice.TotalAmount}元</p>
        <footer>
          {InvoiceStatus === '开票失败' && <em> 失败原因：订单已取消</em>}
          <Button size="small" onClick={() => this.goTo(`invoiceDetail/${ID}`)}>
            发票明细
          </Button>
          <Button color="primary" fill="outline" size="small" onClick={() => this.goTo(`orderDetails/${BindTableID}`)}>
            订单明细
          </Button>
        </footer>
      </article>
    )
  }
}

export default template(InvoiceListPage, 'invoice')
