/*
 * Shows one invoice, fetched on mount by the id in the address. Until invoiceDetail is in the
 * model's state a placeholder stands in; after that the same object feeds a status card, a card on
 * the invoice itself and a card on its title.
 */
import { List } from 'antd-mobile'
import { TrackingEvents } from '@/components/tracking'
import { formatDate, ListPlaceholder, Row, setEventWithLabel, template, ViewComponent } from '@/corekit'
import type { Invoice } from '@/services/cash'
import './invoice.model'
import { InvoiceSubject, InvoiceType, subjectOf } from './invoiceKinds'

/**
 * Pairs of label and invoice key, in the order of the rows. as const keeps the keys literal, so
 * that invoice[key] is typed; a field without a value gets no row.
 */
const TITLE_FIELDS = [
  ['纳税人识别号', 'TaxID'],
  ['注册地址', 'RegisterAddress'],
  ['注册电话', 'RegisterTel'],
  ['开户银行', 'BankName'],
  ['银行账号', 'BankAccount'],
] as const

/** One invoice. */
class InvoiceDetailPage extends ViewComponent.Base<'invoiceDetail'> {
  override headerContent = '发票详情'
  override needsSignIn = true
  override barShadow = 'theme-white' as const

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.invoiceDetailView)
    this.dispatch({ type: 'getInvoiceDetail', data: this.props.match.params.id ?? '' })
  }

  override renderBody() {
    const { invoiceDetail } = this.props.state
    if (!invoiceDetail) return <ListPlaceholder rows={3} />
    return (
      <>
        <List mode="card">
          <Row label="开票状态" value={invoiceDetail.InvoiceStatus ?? ''} />
        </List>
        {this.renderInvoice(invoiceDetail)}
        {this.renderTitle(invoiceDetail)}
      </>
    )
  }

  /**
   * With an UpdateTime the first row is labelled as the time of issue; otherwise it shows
   * InputTime as the time of application. The subject is derived from InvoiceTypeID, so its row is
   * left out when that is undefined. Other missing values are drawn as blanks, and a missing
   * amount leaves just the unit.
   */
  renderInvoice({ InvoiceTypeID, UpdateTime, InputTime, ...invoice }: Invoice) {
    return (
      <List mode="card" header="开票信息">
        <Row
          label={UpdateTime ? '开票时间' : '申请时间'}
          value={formatDate(UpdateTime || InputTime, 'yyyy-MM-dd hh:mm:ss')}
        />
        {InvoiceTypeID !== undefined && (
          <Row label="发票主体" value={subjectOf(InvoiceTypeID) === InvoiceSubject.PERSON ? '个人' : '公司'} />
        )}
        <Row label="发票类型" value={invoice.InvoiceType ?? ''} />
        <Row label="发票内容" value={invoice.Subject ?? ''} />
        <Row label="价税合计" value={`${invoice.TotalAmount ?? ''}元`} />
      </List>
    )
  }

  renderTitle(invoice: Invoice) {
    // A personal invoice labels Title as a title, any other kind as a company name.
    const { InvoiceTypeID, Title } = invoice
    return (
      <List mode="card" header="发票抬头信息">
        {Title && <Row label={InvoiceTypeID === InvoiceType.PERSONINVOICE ? '发票抬头' : '公司名称'} value={Title} />}
        {TITLE_FIELDS.map(([name, key]) => invoice[key] && <Row key={key} label={name} value={invoice[key]} />)}
      </List>
    )
  }
}

export default template(InvoiceDetailPage, 'invoiceDetail')
