/*
 * Presents the referral offer with two cards, each opening a window of explanations, and a footer
 * that takes a phone number. Whether a window is open lives in the recommendhome model: a card
 * sets its flag through input, the page renders again, and the window's close callback clears it.
 * The phone number stays in the component's own state. Both windows share one renderer and one
 * list layout, and differ in their texts and flags.
 */
import { List } from 'antd-mobile'
import logo from '@/assets/pictures/logo-mark.svg'
import park from '@/assets/pictures/park.svg'
import { Icon } from '@/components/icon/Icon'
import type { IconName } from '@/components/icon/names'
import { Button, DialogWindow, InputRow, template, ViewComponent } from '@/corekit'
import './recommendhome.model'
import './referral.css'

/**
 * One entry of either window. The icon is optional because the questions have none; the title
 * doubles as the React key, so it must be unique within its list.
 */
interface Step {
  icon?: IconName
  title: string
  text: string
}

const STEPS: Step[] = [
  { icon: 'user-focus-duotone', title: '成为推荐人', text: '填写真实手机号，这是您领取佣金的唯一凭证。' },
  { icon: 'share-network', title: '邀请入驻', text: '把公众号分享给好友，或分享到朋友圈。' },
  { icon: 'package-duotone', title: '获得大礼包', text: '被推荐企业租金的5%将作为奖励返还给您。' },
]

/**
 * Uses the same shape as STEPS without icons, so renderSteps leaves out the icon and shows only
 * the heading and the text.
 */
const QUESTIONS: Step[] = [
  { title: '1.什么是青屿汇 推荐人？', text: '填写真实手机号后，把身边朋友的办公需求推荐给青屿汇的人，就是推荐人。' },
  { title: '2.如何成为推荐人？', text: '朋友通过您分享的页面预约后，推荐关系即自动绑定。' },
  {
    title: '3.推荐人获得的奖励有哪些？',
    text: '被推荐企业下单并付款后，您可获得其租金5%的奖励，另有云资源费用补贴。',
  },
]

const renderSteps = (steps: Step[]) => (
  <ul className="referral-steps">
    {steps.map(({ icon, title, text }) => (
      <li key={title}>
        {icon && <Icon name={icon} color={1} size={24} />}
        <div>
          <h3>{title}</h3>
          <p>{text}</p>
        </div>
      </li>
    ))}
  </ul>
)

/** Explains what people get for bringing a company into the park. It only shows: nothing is sent from here. */
class ReferralRewardPage extends ViewComponent.Base<'recommendhome'> {
  override headerContent = '推荐有奖'
  override showback = false
  override bodyClass = 'referral'
  /**
   * Must start as an empty string, so that the input is controlled from the first render and shows
   * its placeholder.
   */
  override state = { mobile: '' }

  override renderBody() {
    // The model starts as an empty object, so both flags are undefined until a card is first
    // tapped; the defaults turn that into closed windows.
    const { modalVisible = false, modalVisible2 = false } = this.props.state
    return (
      <>
        <div className="referral-head">
          <div>
            <img src={logo} alt="" width={36} height={36} />
            <h2 className="detail-title">青屿汇推荐</h2>
            <p>优秀如你，成功推荐企业入驻即可收获青屿汇大礼包</p>
            <span className="referral-tag">马上推荐</span>
          </div>
          <img src={park} alt="" width={150} height={134} />
        </div>
        <div className="referral-cards">
          <button type="button" onClick={() => this.input({ modalVisible: true })}>
            <Icon name="list-checks" color={1} size={28} />
            推荐流程
          </button>
          <button type="button" onClick={() => this.input({ modalVisible2: true })}>
            <Icon name="scroll-duotone" color={3} size={28} />
            规则说明
          </button>
        </div>
        {this.renderWindow('推荐流程', STEPS, '已经了解', modalVisible, () => this.input({ modalVisible: false }))}
        {this.renderWindow('规则说明', QUESTIONS, '已经明白', modalVisible2, () =>
          this.input({ modalVisible2: false }),
        )}
      </>
    )
  }

  /**
   * Both windows are rendered all the time and merely switched by "open". The button and the
   * window's own onClose run the same callback, so either way clears the flag in the model. With
   * maskClosable off, a tap beside the window doesn't close it.
   */
  private renderWindow(title: string, steps: Step[], understood: string, open: boolean, close: () => void) {
    const button = (
      <Button block color="primary" onClick={close}>
        {understood}
      </Button>
    )
    return (
      <DialogWindow title={title} footer={button} open={open} onClose={close} maskClosable={false}>
        {renderSteps(steps)}
      </DialogWindow>
    )
  }

  override renderFooter() {
    return (
      <div className="referral-foot">
        <List>
          <InputRow
            type="phone"
            placeholder="请输入手机号码（仅用于联系返佣）"
            value={this.state.mobile}
            onChange={mobile => this.setState({ mobile })}
          />
        </List>
        <Button block color="primary" size="large">
          一键推荐
        </Button>
      </div>
    )
  }
}

export default template(ReferralRewardPage, 'recommendhome')
