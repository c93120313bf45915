/*
 * Collects the announcement of a visit, made either by the host or by the visitor. The model's
 * type says which of the two is speaking, and it decides how the visited company is entered and
 * which company field is checked. Form data lives in the model; the component itself keeps just
 * whether the company chooser is open. On mount the member's certification is requested, a change
 * of role is checked against it, and submitting hands over to the model's commitFrom.
 */
import { List } from 'antd-mobile'
import { alertCertifyRequired } from '@/components/certifyGate'
import { ContactInfoForm, RequestFormPage, SubmitBar, type Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import {
  DatePicker,
  formatDate,
  formatNow,
  InputRow,
  lazyPage,
  Row,
  setEventWithLabel,
  template,
  TextAreaRow,
  toast,
  Validators,
  type Id,
} from '@/corekit'
import { RoleChoice } from './RoleChoice'
import { hostObstacle, timeOf, VisitorRole } from './visit'
import './visitor.model'

/**
 * Loaded lazily, as a host types the company's name and has no use for the chooser.
 */
const SelectCompanyPage = lazyPage(() => import('@/components/company/SelectCompanyPage'))

/** Announces a visit to a company of the park: by the person who is visited, or by the visitor. */
class VisitorPage extends RequestFormPage<'visitor'> {
  override headerContent = '访客预约'
  override needsSignIn = 'at once' as const
  override sentEvent = TrackingEvents.submitVisitorsAppointmentApplication
  override state = { isChoosingCompany: false }

  override componentDidMount() {
    this.dispatch({ type: 'getCurrentMemberCertify' })
    setEventWithLabel(TrackingEvents.visitorsAppointmentBrowse)
  }

  /**
   * The member may have changed on a page opened from here, such as the certification, so the data
   * that chooseRole judges by is asked for again.
   */
  override onReturn() {
    this.dispatch({ type: 'refreshMember' })
  }

  /** Whose visit it is, and to which company, depends on who the person is. */
  override hasContent() {
    // The test is for undefined alone, so a currentUser of null counts as content. The submit bar
    // uses the same answer.
    return this.props.state.currentUser !== undefined
  }

  override ownRequests() {
    return { path: 'apply/0/0?code=FKYY', title: '我的访客单' }
  }

  override goTo(path: string, state?: unknown) {
    // The prefix is that of the path given by ownRequests; if one changes without the other,
    // opening the person's visits is no longer tracked.
    if (path.startsWith('apply/')) setEventWithLabel(TrackingEvents.myVisitorListView)
    super.goTo(path, state)
  }

  private get isGuest() {
    return this.props.state.type === VisitorRole.Visitor
  }

  override rules(): Check[] {
    // The day and time from timeOf are laid over the state, so the checks see the same values that
    // renderVisit shows and not the raw fields. The company rule follows the role: a guest must
    // have byCompanyName, which comes from the chooser, a host the typed companyName.
    const visit = { ...this.props.state, ...timeOf(this.props.state) }
    const mobile = [Validators.required, Validators.cellphone]
    return [
      [visit.visitorName, '访客姓名', Validators.required],
      [visit.visitorMobile, '访客电话', ...mobile],
      [visit.visitorNum, '陪同人数', Validators.required],
      [visit.stateDate, '到访日期', Validators.required],
      [visit.visitorTime, '到访时间', Validators.required],
      [visit.visitorReason, '来访事由', Validators.required],
      [this.isGuest ? visit.byCompanyName : visit.companyName, '受访企业名称', Validators.required],
      [visit.byUserName, '受访者姓名', Validators.required],
      [visit.byMobile, '受访者电话', ...mobile],
      [visit.contactName, '申请人姓名', Validators.required],
      [visit.contactMobile, '申请人手机号', ...mobile],
      [visit.contactEmail, '申请人邮箱', Validators.required, Validators.email],
    ]
  }

  override send(callback: (id: Id) => void) {
    // The action carries no visit data, just the callback that takes the new order's ID.
    return this.dispatch({ type: 'commitFrom', callback })
  }

  private chooseRole(role: VisitorRole) {
    const { type, currentMember } = this.props.state
    // A tap on the role already held ends here, which spares a new check and leaves the form
    // alone.
    if (role === type) return
    // For a guest this is false and matches neither branch below, so certification can hold back a
    // host but not a visitor. An uncertified host is offered the way to certify and a pending one
    // gets a notice; in both cases type stays as it was. Otherwise judgePower receives the wanted
    // role, and the highlight moves once the model's type does.
    const obstacle = role === VisitorRole.Respondent && hostObstacle(currentMember)
    if (obstacle === 'uncertified') alertCertifyRequired('访客预约', () => this.goTo('certify'))
    else if (obstacle === 'pending') toast.fail('您的认证申请正在审核，请审核通过后使用', 2)
    else this.dispatch({ type: 'judgePower', role })
  }

  override renderBody() {
    return (
      <>
        <RoleChoice
          roles={[VisitorRole.Respondent, VisitorRole.Visitor]}
          chosen={this.props.state.type}
          onChoose={role => this.chooseRole(role)}
        />
        {this.renderVisit()}
        {this.renderHost()}
        {this.renderApplicant()}
        {this.renderCompanies()}
      </>
    )
  }

  private renderVisit() {
    // Picking a day clears visitorTime, because an hour that suits tomorrow may already be over
    // today. Picking a time stores the day from timeOf along with it, so the day on display and
    // the one kept in the state agree even if the day was never picked by hand.
    const { stateDate, visitorTime } = timeOf(this.props.state)
    const now = new Date()
    // Bounds for the time apply today alone: on 2024-05-10 at 14:20 the picker runs from now to
    // 2024-05-10 23:59, while a later day has no limits. The time picker's value needs the day in
    // front of the time, and stays empty until a time is chosen.
    const isToday = stateDate === formatNow()
    return (
      <List mode="card" header="访客信息">
        <InputRow label="访客姓名" placeholder="请输入访客姓名(必填)" {...this.field('visitorName')} />
        <InputRow label="访客电话" type="phone" placeholder="请输入访客电话(必填)" {...this.field('visitorMobile')} />
        <InputRow label="陪同人数" type="digits" placeholder="请输入陪同人数(必填)" {...this.field('visitorNum')} />
        <DatePicker
          title="选择日期"
          min={now}
          value={stateDate}
          onOk={day => this.change({ stateDate: formatDate(day), visitorTime: undefined })}
        >
          {trigger => <Row label="到访日期" placeholder="请选择到访日期(必选)" {...trigger} />}
        </DatePicker>
        <DatePicker
          mode="time"
          title="选择时间"
          value={visitorTime && `${stateDate} ${visitorTime}`}
          min={isToday ? now : undefined}
          max={isToday ? `${stateDate} 23:59` : undefined}
          onOk={time => this.change({ ...timeOf(this.props.state), visitorTime: formatDate(time, 'hh:mm') })}
        >
          {trigger => (
            <Row
              label="到访时间"
              placeholder={isToday ? '请选择到访时间(必选)' : '请输入到访时间(必填)'}
              {...trigger}
            />
          )}
        </DatePicker>
        <TextAreaRow
          grows
          rows={1}
          label="来访事由"
          placeholder="请输入来访事由(必填)"
          {...this.field('visitorReason')}
        />
      </List>
    )
  }

  private renderHost() {
    // A guest picks the company from the chooser, which also supplies its ID, whereas a host types
    // the name into companyName. The two roles thus fill different fields, matching the rule for
    // the company's name.
    const { byCompanyName } = this.props.state
    const company = { label: '受访企业名', placeholder: '请输入受访企业名称(必填)' }
    return (
      <List mode="card" header="受访信息">
        {this.isGuest ? (
          <Row
            {...company}
            lines={1}
            value={byCompanyName}
            onClick={() => this.setState({ isChoosingCompany: true })}
          />
        ) : (
          <InputRow {...company} {...this.field('companyName')} />
        )}
        <InputRow label="受访者姓名" placeholder="请输入受访者姓名(必填)" {...this.field('byUserName')} />
        <InputRow label="受访者电话" type="phone" placeholder="请输入受访者电话(必填)" {...this.field('byMobile')} />
      </List>
    )
  }

  private renderApplicant() {
    // ContactInfoForm knows the company as companyName, but here that field is the visited company
    // which a host types. The applicant's own company is therefore kept as customerName and
    // renamed on the way in and out.
    const { contactName, contactMobile, contactEmail, customerName } = this.props.state
    // An undefined companyName is left out of the change, so editing the name, the number or the
    // address doesn't wipe the applicant's company; a null one is stored as an empty text.
    return (
      <ContactInfoForm
        header="申请人信息"
        state={{ contactName, contactMobile, contactEmail, companyName: customerName }}
        onChange={({ companyName, ...contact }) =>
          this.change({ ...(contact as object), ...(companyName !== undefined && { customerName: companyName ?? '' }) })
        }
      />
    )
  }

  override renderFooter() {
    // The bar is given agreement once currentUser is known, as the form has no terms to accept.
    return <SubmitBar isAgree={this.hasContent()} submit={() => this.submit()} />
  }

  private renderCompanies() {
    const { byCompanyID, byCompanyName } = this.props.state
    // Shared by the chooser's own close and by a confirmed choice, so both end in the same state.
    const close = () => this.setState({ isChoosingCompany: false })
    return this.renderEmbeddedView(SelectCompanyPage, {
      isOpen: this.state.isChoosingCompany,
      close,
      filterMyConpany: true,
      item: { ID: byCompanyID, CustomerName: byCompanyName },
      // ID and name are written in one change, so the order can't pair one company's ID with
      // another's name. Closing without a choice leaves both as they were.
      confirmSelect: ({ ID, CustomerName }) => {
        this.change({ byCompanyID: ID, byCompanyName: CustomerName })
        close()
      },
    })
  }
}

export default template(VisitorPage, 'visitor')
