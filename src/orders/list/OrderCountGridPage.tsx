/*
 * Shows shortcuts to the order tabs with the number of orders in each. The number in a url is the
 * tab's place in resourceOrderTabs, so moving a tab there means changing it here; place 5, the
 * cancelled orders, has no shortcut. Someone not signed in is led to the login instead.
 */
import { ShortcutGrid, type Shortcut } from '@/components/shortcuts/ShortcutGrid'
import { isAuth, template, ViewComponent } from '@/corekit'
import './myordercount.model'

/** Each opens a tab of the person's orders. */
const myOrderShortcuts: readonly Shortcut[] = [
  { icon: 'daifukuan', text: '待支付', url: 'order/1' },
  { icon: 'yiwancheng', text: '待审核', url: 'order/2' },
  { icon: 'daipingjia', text: '待使用', url: 'order/3' },
  { icon: 'daipingjia', text: '待评价', url: 'order/4' },
  { icon: 'huitui', text: '退款/售后', url: 'order/6' },
]

/** The way from a personal page to the person's orders. */
class OrderCountGridPage extends ViewComponent.Base<'myordercount'> {
  override componentDidMount() {
    // The counts belong to a person, so they are asked for only after sign-in.
    if (isAuth()) this.dispatch({ type: 'getOrderCountAction' })
  }

  override renderBody() {
    return (
      <ShortcutGrid
        label="我的订单"
        shortcuts={myOrderShortcuts}
        counts={(isAuth() && this.props.state.orderData) || {}}
        onOpen={shortcut => this.goTo(isAuth() ? (shortcut?.url ?? 'order/0') : 'login')}
      />
    )
  }
}

export default template(OrderCountGridPage, 'myordercount')
