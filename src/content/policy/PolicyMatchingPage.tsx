/*
 * Asks in two steps who the person is and which tags interest them. The first step shows the
 * identity with either personal tags or the company's data, the second the classes in `ApplyTags`.
 * Choices from both gather in one array in the model, `GetTagApplyInfos`, so changing steps loses
 * none. Only `confirm` starts the save, after checking that no required class is missing; skipping
 * goes back without saving.
 */
import { List } from 'antd-mobile'
import type { MouseEvent } from 'react'
import { BarButton } from '@/components/bar/BarButton'
import { FootBar } from '@/components/bar/FootBar'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  ChoiceTag,
  formatDate,
  isAnonymous,
  ListPlaceholder,
  RadioRow,
  Row,
  SECOND_TAP,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import type { PolicyTagClass } from '@/services/policy'
import './policy-matching.css'
import { Identity } from './policymatching.model'
import { choose, isChosen, missingClasses } from './tagChoice'

/** Who the person is, and then what interests them: by that policies are recommended. */
class PolicyMatchingPage extends ViewComponent.Base<'policymatching'> {
  override headerContent = '政策匹配'
  override state = { isSecondStep: false }
  private area: HTMLElement | null = null
  /** When the tap came that led to the second step. */
  private wentOnAt = -Infinity

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  /** Signed in beneath. */
  override onReturn() {
    // `uid` arrives together with the saved tags, so without it they still have to be read. With
    // it, reading again would overwrite choices that aren't saved yet.
    if (!this.props.state.uid) this.dispatch({ type: 'initPage' })
  }

  override refScroll(area: HTMLElement | null) {
    this.area = area
  }

  protected override hasContent() {
    const { ApplyTags, GetTagApplyInfos, selectedType } = this.props.state
    // An anonymous visitor needs only the classes: the model never reads saved tags or an identity
    // for them, so waiting for those would leave the placeholder standing.
    return ApplyTags !== undefined && (isAnonymous() || (GetTagApplyInfos !== undefined && selectedType !== undefined))
  }

  confirm({ timeStamp }: MouseEvent) {
    // Nobody has seen the tags yet: the second of two taps on the button before.
    if (timeStamp - this.wentOnAt < SECOND_TAP) return undefined
    // Must come before the check for missing classes: tags can't be chosen without signing in, so
    // a required class would block the way to the login.
    if (isAnonymous()) return this.goTo('login')
    setEventWithLabel(TrackingEvents.policyMatchConfirm)
    const { ApplyTags = [], GetTagApplyInfos = [] } = this.props.state
    const missing = missingClasses(GetTagApplyInfos, ApplyTags)
    // Names all missing classes in one message and stops before the save, so that the person can
    // add them in one go.
    if (missing.length) return toast.fail(`${missing.join('、')}为必选项，请选择`, 1)
    // What would be tapped meanwhile wouldn't be saved.
    toast.loading('正在为你努力匹配...')
    return this.dispatch({ type: 'save' })
  }

  private choose(GetTagApplyInfos: ReturnType<typeof choose>) {
    // Whoever chooses a tag has seen the tags, so the next confirmation counts however soon it
    // comes: any time minus -Infinity is Infinity, which is never below `SECOND_TAP`.
    this.wentOnAt = -Infinity
    this.input({ GetTagApplyInfos })
  }

  private goOn({ timeStamp }: MouseEvent) {
    this.wentOnAt = timeStamp
    // Scrolls in the callback, when the second step has been rendered. The area keeps its position
    // otherwise, and the new classes could open somewhere in the middle.
    this.setState({ isSecondStep: true }, () => this.area?.scrollTo(0, 0))
  }

  private skip() {
    if (this.state.isSecondStep) setEventWithLabel(TrackingEvents.policyMatchSkip)
    this.goBack()
  }

  override renderBody() {
    if (!this.hasContent()) return <ListPlaceholder />
    return (
      <>
        <section className="card matching-head">
          <h2 className="card-title">选择您感兴趣的政策</h2>
          <p className="caption">将根据您选择的标签推荐相关政策</p>
          <BarButton onClick={() => this.skip()}>跳过</BarButton>
        </section>
        {this.state.isSecondStep ? this.renderClasses(this.props.state.ApplyTags) : this.renderIdentity()}
      </>
    )
  }

  private renderIdentity() {
    // The identity stays absent for an anonymous visitor until they choose one. Person stands in
    // for it, the same default that `save` uses.
    const { selectedType = Identity.Person, hasCompanyCertify, PersonApplyTags } = this.props.state
    const entry = (label: string, type: number) => (
      <RadioRow label={label} checked={selectedType === type} onChoose={() => this.input({ selectedType: type })} />
    )
    return (
      <>
        <List mode="card" header="您的身份">
          {entry('个人', Identity.Person)}
          {hasCompanyCertify && entry('企业', Identity.Company)}
        </List>
        {selectedType === Identity.Person ? this.renderClasses(PersonApplyTags) : this.renderCompany()}
      </>
    )
  }

  private renderCompany() {
    // The model first stores just the name from the certification and replaces it when the whole
    // company has been read, so the other values can be undefined for a while.
    const { CustomerName, Company = {} } = this.props.state.parmcompany ?? {}
    return (
      <List mode="card">
        <Row label="企业名称" value={CustomerName} />
        <Row label="注册时间" value={formatDate(Company.RegistDate)} />
        <Row label="注册地址" value={Company.RegisteredAddress} />
        <Row label="所属行业" value={Company.IndustryCategory} />
      </List>
    )
  }

  /** What was saved comes first, or a choice made before would be lost. */
  private renderClasses(classes: PolicyTagClass[] = []) {
    // While this is absent the tags are shown but locked, which is how an anonymous visitor sees
    // them. The empty array further down merely lets them render as not chosen.
    const { GetTagApplyInfos } = this.props.state
    return classes.map(tagClass => (
      <section key={tagClass.ClassName} className="card matching-class">
        <h2 className="card-title">{tagClass.ClassName}</h2>
        {tagClass.FitTags?.map(tag => (
          <ChoiceTag
            key={tag.ID}
            chosen={isChosen(GetTagApplyInfos ?? [], tag)}
            disabled={!GetTagApplyInfos}
            onTap={() => this.choose(choose(GetTagApplyInfos ?? [], tag, tagClass))}
          >
            {tag.TagName}
          </ChoiceTag>
        ))}
      </section>
    ))
  }

  override renderFooter() {
    // Uses the same condition as the body, so nobody can go on or confirm while the placeholder
    // stands there.
    if (!this.hasContent()) return null
    return (
      <FootBar>
        {this.state.isSecondStep ? (
          <Button block color="primary" size="large" onClick={event => this.confirm(event)}>
            确认匹配
          </Button>
        ) : (
          <Button block color="primary" size="large" onClick={event => this.goOn(event)}>
            下一步
          </Button>
        )}
      </FootBar>
    )
  }
}

export default template(PolicyMatchingPage, 'policymatching')
