import { positionReorderRoutes, roomReorderRoutes, type BookingOptions } from '@/booking/routes'
import { evaluateRoutes } from '@/components/evaluate/routes'
import { lazyPage, Route, Switch, type Match, type PublishedPage } from '@/corekit'
import type { TitleReceiver } from './invoice/invoiceTitleEdit.model'

const OrderDetailPage = lazyPage(() => import('./detail/OrderDetailPage'))

/** An order, with what can be done about it beneath. */
export const orderDetailRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/orderDetails/:detailid`} component={OrderDetailPage}>
    {match => orderActionRoutes(match, options)}
  </Route>
)

/** An order by the `ID` in the query, as messages open it. */
export const resourceOrderRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/resource_order/order`} component={OrderDetailPage}>
    {match => orderActionRoutes(match, options)}
  </Route>
)

const orderActionRoutes = (match: Match, options?: BookingOptions) => (
  <Switch>
    {orderSubmitResultRoutes(match, options)}
    {evaluateRoutes(match)}
    {roomReorderRoutes(match, options)}
    {positionReorderRoutes(match, options)}
  </Switch>
)

// ---- My orders

const MyOrderPage = lazyPage(() => import('./list/MyOrderPage'))
const OrderSearchPage = lazyPage(() => import('./list/OrderSearchPage'))
const RefundOrderListPage = lazyPage(() => import('./refund/RefundOrderListPage'))
const RefundOrderDetailPage = lazyPage(() => import('./refund/RefundOrderDetailPage'))

/** For a personal page that lies above `myOrderRoutes`. None of the app's own pages shows it. */
export const OrderCountGridPage = lazyPage(() => import('./list/OrderCountGridPage'))

/** The person's orders, open at one of the tabs. */
export const myOrderRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/order/:index`} component={MyOrderPage}>
    {match => (
      <Switch>
        {orderDetailRoutes(match, options)}
        <Route path={`${match.path}/orderSearch`} component={OrderSearchPage}>
          {match => (
            <Switch>
              {orderDetailRoutes(match, options)}
              {orderSubmitResultRoutes(match, options)}
              {evaluateRoutes(match)}
            </Switch>
          )}
        </Route>
        {evaluateRoutes(match)}
        {refundDetailRoutes(match)}
      </Switch>
    )}
  </Route>
)

/** The last tab of the person's orders as a page of its own. */
export const refundOrderRoutes = (match: Match) => (
  <Route path={`${match.path}/refundorder/:type`} component={RefundOrderListPage}>
    {refundDetailRoutes}
  </Route>
)

const refundDetailRoutes = (match: Match) => (
  <Route path={`${match.path}/detail/:detailid`} component={RefundOrderDetailPage} />
)

// ---- Payment

/** Embedded in a page that lets people pay: `renderEmbeddedView(PayWaySheet, { order, close })`. */
export const PayWaySheet = lazyPage(() => import('./pay/PayWaySheet'))
const PaySuccessPage = lazyPage(() => import('./pay/PaySuccessPage'))
const OrderSubmitResultPage = lazyPage(() => import('./pay/OrderSubmitResultPage'))

/** What follows a payment, beneath the page that asked for it. */
export const payResultRoutes = (match: Match, options?: BookingOptions) => (
  <Switch>
    <Route path={`${match.path}/resourcePayErr/:id/:type`} component={OrderSubmitResultPage} />
    <Route path={`${match.path}/resourcePaySucceed/:id`} component={PaySuccessPage}>
      {match => orderDetailRoutes(match, options)}
    </Route>
  </Switch>
)

/** All that can follow beneath a page with a `PayWaySheet`. */
export const orderSubmitResultRoutes = (match: Match, options?: BookingOptions) => (
  <Switch>
    <Route path={`${match.path}/resourceSubmitSucceed/:id/:type`} component={OrderSubmitResultPage}>
      {match => (
        <>
          {payResultRoutes(match, options)}
          {orderDetailRoutes(match, options)}
        </>
      )}
    </Route>
    {payResultRoutes(match, options)}
  </Switch>
)

// ---- Invoices

/** Embedded in an order form: `renderEmbeddedView(InvoiceBlock, { choice: this.props.state, onChange })`. */
export const InvoiceBlock = lazyPage(() => import('./invoice/InvoiceBlock'))
const InvoiceTitleEditPage = lazyPage(() => import('./invoice/InvoiceTitleEditPage'))

/** The page of an invoice title for each form: a saved title goes to the form that the page lies above. */
const titlePages: Record<TitleReceiver, PublishedPage> = {
  roomorder: props => <InvoiceTitleEditPage {...props} receiver="roomorder" />,
  positionorder: props => <InvoiceTitleEditPage {...props} receiver="positionorder" />,
}

/** Adds an invoice title beneath the order form of that model. */
export const invoiceTitleEditRoutes = (match: Match, form: TitleReceiver) => (
  <Route path={`${match.path}/invoice/edit/:id/:intype`} component={titlePages[form]} />
)

const InvoiceListPage = lazyPage(() => import('./invoice/InvoiceListPage'))
const InvoiceDetailPage = lazyPage(() => import('./invoice/InvoiceDetailPage'))
const InvoiceTitleListPage = lazyPage(() => import('./invoice/InvoiceTitleListPage'))

/** The person's invoices, with the orders that they belong to, and the saved titles. */
export const myInvoiceRoutes = (match: Match) => (
  <Route path={`${match.path}/invoice`} component={InvoiceListPage}>
    {match => (
      <>
        <Route path={`${match.path}/invoiceDetail/:id`} component={InvoiceDetailPage} />
        <Route path={`${match.path}/title`} component={InvoiceTitleListPage}>
          {match => <Route path={`${match.path}/edit/:id/:intype`} component={InvoiceTitleEditPage} />}
        </Route>
        {orderDetailRoutes(match)}
      </>
    )}
  </Route>
)
