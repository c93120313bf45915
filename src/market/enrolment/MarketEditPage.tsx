/*
 * Edits the contact fields of one institution and saves them. On mounting it asks the model for
 * the row named by marketID; the model either fills the fields and Organization or sets isOwn to
 * false. Those two values decide between an inert form, a usable one and a plain refusal.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { isValid } from '@/components/form/isValid'
import { Button, composeControl, InputRow, NoData, template, toast, Validators, ViewComponent } from '@/corekit'
import './marketEdit.model'

const { required, cellphone, email } = Validators

/** Keeps the contact data of the person's own institution up to date. */
class MarketEditPage extends ViewComponent.Base<'marketEdit'> {
  override headerContent = '联系信息'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'getMarketDetail', data: this.props.match.params.marketID ?? '' })
  }

  /**
   * Hands no data over, since editMarket reads the typed values from the store. Its callback runs
   * only after the put has succeeded, so a failed save neither reports success nor leaves the
   * page.
   */
  private save() {
    const { ContactPerson, Mobile, Email } = this.props.state
    const isFilled = isValid(
      required(ContactPerson, '联系人'),
      composeControl(Mobile, '手机号码', required, cellphone),
      email(Email, '电子邮箱'),
    )
    if (!isFilled) return
    return this.dispatch({ type: 'editMarket', callback: () => toast.success('修改成功', 2, () => this.goBack()) })
  }

  override renderBody() {
    // Compared with false on purpose: isOwn is undefined while loading and stays so for the
    // rightful owner, because the model writes nothing but false. A plain falsy test would refuse
    // everybody.
    if (this.props.state.isOwn === false) return <NoData text="您还没有通过审核的服务机构" />
    return (
      // What is typed before the row has come would be lost.
      <div inert={!this.props.state.Organization}>
        <List mode="card">
          <InputRow label="联系人" required placeholder="请输入联系人姓名" {...this.field('ContactPerson')} />
          <InputRow label="手机号码" required type="phone" placeholder="请输入手机号码" {...this.field('Mobile')} />
          <InputRow label="固定电话" type="number" placeholder="请输入固定电话" {...this.field('Tel')} />
          <InputRow label="电子邮箱" placeholder="请输入电子邮箱" {...this.field('Email')} />
          <InputRow label="公司网站" placeholder="请输入公司网站" {...this.field('Website')} />
        </List>
      </div>
    )
  }

  override renderFooter() {
    if (this.props.state.isOwn === false) return null
    return (
      <FootBar>
        <Button
          color="primary"
          size="large"
          disabled={!this.props.state.Organization}
          busyText="保存中..."
          onClick={() => this.save()}
        >
          保存
        </Button>
      </FootBar>
    )
  }
}

export default template(MarketEditPage, 'marketEdit')
