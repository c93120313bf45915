import { isAuth, template, ViewComponent } from '@/corekit'
import IntegralTag from './integral/IntegralTag'
import { UserHeaderCard, type Shortcut } from './UserHeaderCard'

const SHORTCUTS: Shortcut[] = [
  { label: '订单', icon: 'myicon3', path: '/my/order/0' },
  { label: '申请', icon: 'myicon4', path: '/my/apply/0/0' },
  { label: '发票', icon: 'shengqing', path: '/my/invoice' },
  { label: '优惠券', icon: 'youhuijuan', path: '/my/mine' },
]

/** The person's card by itself, with the ways to invoices and coupons. */
class MyCodePage extends ViewComponent.Base<'user'> {
  override headerContent = '我的'

  override componentDidMount() {
    if (isAuth()) this.dispatch({ type: 'getCurrentUserFullInfo' })
  }

  override renderBody() {
    return (
      <UserHeaderCard
        user={this.props.state}
        shortcuts={SHORTCUTS}
        tag={this.renderEmbeddedView(IntegralTag, {})}
        open={path => this.goTo(isAuth() ? path : '/my/login')}
      />
    )
  }
}

export default template(MyCodePage, 'user')
