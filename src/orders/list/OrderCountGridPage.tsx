import { Grid, List } from 'antd-mobile'
import { Icon } from 'components/icon/Icon'
import { Badge, isAuth, Row, template, ViewComponent } from 'corekit'
import './myordercount.model'
import './order-count-grid.css'

/** Each opens a tab of the person's orders. */
const myOrderShortcuts = [
  { icon: 'daifukuan', text: '待支付', url: 'order/1' },
  { icon: 'yiwancheng', text: '待审核', url: 'order/2' },
  { icon: 'daipingjia', text: '待使用', url: 'order/3' },
  { icon: 'daipingjia', text: '待评价', url: 'order/4' },
  { icon: 'huitui', text: '退款/售后', url: 'order/6' },
] as const

/** The way from a personal page to the person's orders. */
class OrderCountGridPage extends ViewComponent.Base<'myordercount'> {
  override componentDidMount() {
    if (isAuth()) this.dispatch({ type: 'getOrderCountAction' })
  }

  open(url: string) {
    this.goTo(isAuth() ? url : 'login')
  }

  override renderBody() {
    const { orderData = {} } = this.props.state
    return (
      <List mode="card">
        <Row label="我的订单" extra="全部" onClick={() => this.open('order/0')} />
        <Row>
          <Grid columns={5}>
            {myOrderShortcuts.map(({ icon, text, url }) => (
              <Grid.Item key={text}>
                <button type="button" className="order-shortcut" onClick={() => this.open(url)}>
                  <Badge content={isAuth() && orderData[text]}>
                    <Icon name={icon} size={26} />
                  </Badge>
                  {text}
                </button>
              </Grid.Item>
            ))}
          </Grid>
        </Row>
      </List>
    )
  }
}

export default template(OrderCountGridPage, 'myordercount')
