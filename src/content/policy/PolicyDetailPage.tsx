/*
 * Shows a policy with its head, its texts in tabs, and a foot with the favourite button and the
 * way to a consultation. Mounting reads the id from the route and starts the load, and header,
 * body and footer then follow the policy in the state. The same page serves interpretations, which
 * get another head and no foot. The tags by class come separately in policyTag and go to the head.
 */
import { Skeleton } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { FootBar } from '@/components/bar/FootBar'
import { FavoriteButtonPage } from '@/components/favorite'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  HtmlContent,
  Mobclick,
  NoData,
  pageAddress,
  setEventWithLabel,
  StateView,
  Tabs,
  template,
  ViewComponent,
} from '@/corekit'
import type { Policy } from '@/services/policy'
import './policy-detail.css'
import { InterpretationHead, PolicyHead } from './PolicyHead'
import './policymatchingdetail.model'

/**
 * Pairs the title of a tab with the field of Content that fills it; the order here is the order of
 * the tabs.
 */
const SECTIONS = [
  ['政策原文', 'ContentHTML'],
  ['扶持力度', 'Support'],
  ['申报条件', 'Conditions'],
  ['申报程序', 'Process'],
  ['申报材料', 'Documents'],
  ['受理服务', 'Service'],
] as const

/** What editors leave of a text that was deleted. */
const NOTHING = '<p><br></p>'

interface PolicyDetailProps {
  /** Opened from the interpretations: with the views in its head, and nothing to do at its foot. */
  isInterpretation?: boolean
}

/** A policy: how long it holds, for whom it is, and its texts. */
class PolicyDetailPage extends ViewComponent.Base<'policymatchingdetail', never, PolicyDetailProps> {
  override headerContent = '政策详情'

  /**
   * Set on mounting and kept as a number, because sharing and the favourite button name the record
   * by it later.
   */
  private id = 0

  override componentDidMount() {
    // Opening an interpretation does not count as a view of the policy detail.
    if (!this.props.isInterpretation) setEventWithLabel(TrackingEvents.parkPolicyDetailView)
    this.id = Number(this.recordID(this.props.match.params.ID))
    this.dispatch({ type: 'initPage', data: this.id })
  }

  share() {
    // Nothing waits for the share to finish, so the two events below count taps on the button, not
    // completed shares.
    this.dispatch({ type: 'shareSuccess', id: this.id })
    setEventWithLabel(TrackingEvents.parkPolicyShare)
    Mobclick.onEventWithLabel('thirdshare', '第三方分享')
  }

  override renderHeaderRight() {
    if (!this.props.state.policy || pageAddress.isShared) return null
    return <BarIcon name="share-network" label="分享" onClick={() => this.share()} />
  }

  override renderBody() {
    const { policy, policyTag } = this.props.state
    // Undefined is still loading. The falsy test after it catches a policy that is not there, so
    // the order of the two matters: swapped, loading would read as deleted.
    if (policy === undefined) return <PolicyPlaceholder />
    if (!policy)
      return <StateView kind="empty" text="政策不存在或已被删除" action="返回" onAction={() => this.goBack()} />
    // Both heads take the same props, so choosing the component is enough; InterpretationHead
    // makes no use of the classes.
    const Head = this.props.isInterpretation ? InterpretationHead : PolicyHead
    return (
      <>
        <MessengerMenus title={policy.Title} desc={policy.Content?.ContentHTML} />
        <Head policy={policy} classes={policyTag} />
        {this.renderTexts(policy)}
      </>
    )
  }

  /**
   * A policy without Content still gets its six tabs, each with NoData.
   */
  private renderTexts({ Content = {} }: Policy) {
    const tabs = SECTIONS.map(([title, section]) => {
      const html = Content[section]
      // The comparison is exact: a text of two such blank paragraphs does not count as empty and
      // goes to HtmlContent.
      const isEmpty = !html || html === NOTHING
      return { title, content: isEmpty ? <NoData /> : <HtmlContent className="policy-text" html={html} /> }
    })
    return <Tabs className="policy-texts" tabs={tabs} stretch={false} />
  }

  override renderFooter() {
    const { policy } = this.props.state
    // The foot waits for the policy because the favourite is stored with its title.
    if (!policy || this.props.isInterpretation) return null
    const title = policy.Title ?? ''
    return (
      <FootBar>
        {this.renderEmbeddedView(FavoriteButtonPage, {
          BindTableName: 'KXPolicy',
          BindTableID: this.id,
          Title: title,
          BindTableValue: title,
          isIcon: true,
        })}
        <Button block color="primary" size="large" onClick={() => this.goTo('create/zczx')}>
          政策咨询
        </Button>
      </FootBar>
    )
  }
}

/**
 * Uses the class of the real head, so the same styles lay out the placeholder.
 */
const PolicyPlaceholder = () => (
  <div className="policy-head" aria-hidden="true">
    <Skeleton.Title animated />
    <Skeleton.Paragraph animated lineCount={8} />
  </div>
)

export default template(PolicyDetailPage, 'policymatchingdetail')
