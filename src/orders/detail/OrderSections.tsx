/*
 * Renders the parts of an order's detail page as cards, from the order itself and from the records
 * read along with it. RecordSections hands the order to the personal data and spreads the records
 * over the other sections, each of which picks out its own and renders nothing when there is none.
 * The sections keep no state and send nothing, so what they show depends on their props alone.
 */
import { List, Rate, Steps } from 'antd-mobile'
import type { ReactNode } from 'react'
import { Icon } from '@/components/icon/Icon'
import { bookedHours } from '@/components/resource/hours'
import { isPositionType, isRoomType } from '@/components/resource/kinds'
import { formatDate, formatDateTime, friendlyTime, PlainText, Row } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { InvoiceSubject, subjectOf } from '../invoice/invoiceKinds'
import type { OrderRecords } from './orderRecords'
import './order-detail.css'

interface OrderHeadProps {
  order: ResourceOrder
  person?: string
  status: ReactNode
}

/**
 * The status comes in ready to render, so the head needs no knowledge of order states. Without a
 * person the icon for it is left out too.
 */
export const OrderHead = ({ order, person, status }: OrderHeadProps) => (
  <List mode="card" className="order-head">
    <Row
      label={`订单编号：${order.OrderNo}`}
      extra={status}
      description={
        <>
          <Icon name="clock" />
          {formatDateTime(order.InputTime)}
          {person && <Icon name="user-circle" />}
          {person}
        </>
      }
    />
  </List>
)

/** What was booked, for how much and when. */
export function BookingSection({ order }: { order: ResourceOrder }) {
  // OriginalPrice is tested with a ternary, because with && a price of 0 would itself be printed
  // in the card. A missing or zero original price gives no row, whereas TotalAmount is shown even
  // when it is 0.
  const { ResourceName, TotalAmount, OriginalPrice, Description } = order
  return (
    <List mode="card" header="预订信息">
      <Row label="预订资源" value={ResourceName} />
      <Row label="订单金额" value={`${TotalAmount}元`} />
      {OriginalPrice ? <Row label="原金额" value={<del className="order-old-amount">{OriginalPrice}元</del>} /> : null}
      {timeRows(order).map(([label, value]) => (
        <Row key={label} label={label} value={value} />
      ))}
      {Description && <Row label="备注留言" top value={<PlainText text={Description} />} />}
    </List>
  )
}

/**
 * Gives label and value pairs that depend on the kind of resource. The labels serve as React keys
 * in BookingSection, so they must differ within one result.
 */
function timeRows({ ResourceType, StartDate, EndDate, Pcs }: ResourceOrder): [string, ReactNode][] {
  if (isRoomType(ResourceType)) {
    // When no hours can be told, the row stays with the unit alone instead of showing the word
    // undefined.
    const hours = bookedHours(StartDate, EndDate)
    return [
      ['预订时长', `${hours ?? ''}小时`],
      ['预订日期', formatDate(StartDate)],
    ]
  }
  const isByDays = isPositionType(ResourceType)
  // Positions are booked by whole days, so the time of day is left out for them. What is neither
  // room nor position gets both date and time.
  const format = isByDays ? formatDate : formatDateTime
  const span: [string, ReactNode][] = [
    ['开始时间', format(StartDate)],
    ['结束时间', format(EndDate)],
  ]
  // Only positions are counted in pieces: they get three rows, with the number first, and other
  // resources just the start and the end.
  return isByDays ? [['预订个数', Pcs], ...span] : span
}

/** Who booked, and what has become of the order so far. */
export const RecordSections = ({ order, records }: { order: ResourceOrder; records: OrderRecords }) => (
  <>
    <InvoiceSection {...records} />
    <PersonSection order={order} />
    <PaymentSection {...records} />
    <EvaluationSection {...records} />
    <LogSection {...records} />
  </>
)

function InvoiceSection({ invoiceMessage }: OrderRecords) {
  // Only the first invoice is shown, however many come. The fallback covers records that haven't
  // arrived as well as an answer without Items.
  const invoice = (invoiceMessage?.Items || [])[0]
  if (!invoice) return null
  // Of these, the number, the tax ID and the time get a row only when they are filled. The others
  // always have one, blank if need be. Every subject other than PERSON is labelled as a company.
  const { InvoiceTypeID, InvoiceStatus, InvoiceNo, InvoiceType, Title, TaxID, TotalAmount, UpdateTime } = invoice
  return (
    <List mode="card" header="开票信息">
      <Row label="发票主体" value={subjectOf(InvoiceTypeID) === InvoiceSubject.PERSON ? '个人' : '公司'} />
      <Row label="开票状态" value={InvoiceStatus ?? ''} />
      {InvoiceNo && <Row label="发票编号" value={InvoiceNo} />}
      <Row label="发票类型" value={InvoiceType ?? ''} />
      <Row label="发票抬头" value={Title ?? ''} />
      {TaxID && <Row label="纳税识别号" value={TaxID} />}
      <Row label="开票金额" value={`${TotalAmount ?? ''}元`} />
      {UpdateTime && <Row label="开票时间" value={friendlyTime(UpdateTime)} />}
    </List>
  )
}

/**
 * Unlike the sections made from records, this one is always there, with blank values for whatever
 * the order lacks.
 */
const PersonSection = ({ order }: { order: ResourceOrder }) => (
  <List mode="card" header="个人信息">
    <Row label="姓名" value={order.ContactPerson ?? ''} />
    <Row label="手机号码" value={order.ContactMobile ?? ''} />
    <Row label="邮箱" value={order.ContactEmail ?? ''} />
    <Row label="公司名称" value={order.CustomerName ?? ''} />
  </List>
)

/**
 * Keyed by TradeChannelID. A channel that isn't listed here is shown as 其他, so a new one needs an
 * entry to get its name.
 */
const CHANNELS: Record<number, string | undefined> = { 1: '支付宝', 2: '微信' }

function PaymentSection({ paymessage = [] }: OrderRecords) {
  // Only the first payment is shown. An empty list gives undefined here, and so no section.
  const payment = paymessage[0]
  if (!payment) return null
  return (
    <List mode="card" header="支付信息">
      <Row label="支付方式" value={CHANNELS[payment.TradeChannelID] ?? '其他'} />
      <Row label="支付金额" value={<span className="order-amount">￥{payment.TotalAmount} 元</span>} />
    </List>
  )
}

function EvaluationSection({ comments = [] }: OrderRecords) {
  const evaluation = comments[0]
  // Covers both an order without an evaluation and one whose evaluation isn't valid.
  if (!evaluation?.IsValid) return null
  // Without a score the stars and their spoken label both stand at 0.
  const { RateScore = 0, Title } = evaluation
  return (
    <List mode="card" header="评价信息">
      <Row label="评价级别" value={<Rate readOnly value={RateScore} aria-label={`${RateScore}星`} />} />
      <Row label="评价内容" top value={<PlainText text={Title} />} />
    </List>
  )
}

function LogSection({ logs = [] }: OrderRecords) {
  // The entry at index 0 is marked as the current step and gets the icon; those after it are shown
  // as waiting. Keys count down from the length: three entries have 3, 2 and 1, and when a fourth
  // arrives on top it gets 4 while the old ones keep theirs. Keys by index would shift with every
  // new entry.
  if (!logs.length) return null
  return (
    <List mode="card" header="处理进度">
      <Row className="order-table">
        <Steps direction="vertical" className="order-log">
          {logs.map(({ Operate, InputTime }, i) => (
            <Steps.Step
              // The newest comes first, and a log only grows.
              key={logs.length - i}
              title={Operate}
              description={formatDateTime(InputTime)}
              status={i ? 'wait' : 'process'}
              icon={i ? undefined : <Icon name="xuanzhong" />}
            />
          ))}
        </Steps>
      </Row>
    </List>
  )
}
