/*
 * Shows the account, the company certification and the chosen profile fields for reading. Mounting
 * and refreshing dispatch the same two loads, and the rows fill from the models' state as the
 * answers come in. The account alone ends the waiting view; the certification card follows once
 * the member state has its key.
 */
import { List } from 'antd-mobile'
import { Avatar } from '@/components/avatar/Avatar'
import { BarButton } from '@/components/bar/BarButton'
import { TrackingEvents } from '@/components/tracking'
import { formatDate, Row, setEventWithLabel, template, ViewComponent } from '@/corekit'
import { companyNames, validCertifies } from '@/session/currentCertify'
import '@/session/member.model'
import './accountEdit.model'
import { choices, genderText } from './fields'
import { ProfileWaiting } from './ProfileWaiting'
import './profile.css'

/**
 * An empty string counts as not filled in, just like undefined, because of the ||. The label is
 * also the key for the rows built with map, so labels within that list have to differ.
 */
const renderRow = (label: string, value: string | undefined) => (
  <Row key={label} label={label} extra={value || <span className="personal-none">未填写</span>} />
)

/** All that the park knows of the person, to read. */
class PersonalInfoPage extends ViewComponent.Base<'accountEdit', 'user' | 'member'> {
  override headerContent = '个人信息'
  override needsSignIn = true

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  /** The account is what the page can't do without. */
  override hasContent() {
    return this.props.state.account !== undefined
  }

  /**
   * Neither load is awaited, so a slow answer about the member doesn't hold back the account.
   */
  private load() {
    this.dispatch({ type: 'initPage' })
    this.dispatch({ type: 'member/getCurrentMemberInfo' })
  }

  private edit() {
    setEventWithLabel(TrackingEvents.personalInformationEditing)
    this.goTo('edit')
  }

  override renderHeaderRight() {
    // The edit form has nothing to fill its rows with before the account is there, so the button
    // waits for it as well.
    return this.props.state.account && <BarButton onClick={() => this.edit()}>编辑</BarButton>
  }

  /**
   * The heading takes the first name that isn't empty: nickname, then user name, then true name.
   */
  override renderBody() {
    const { state, user } = this.props
    const { account } = state
    if (!account) return <ProfileWaiting />
    return (
      <>
        <div className="personal-head">
          <Avatar path={user.avatar?.Image} size={90} />
          <h2 className="detail-title one-line">{account.NickName || account.UserName || account.RealName}</h2>
        </div>
        <List mode="card">
          {renderRow('真实姓名', account.RealName)}
          {renderRow('手机号码', account.Mobile)}
          {renderRow('邮箱', account.Email)}
          {renderRow('性别', genderText(account.Gender))}
          {renderRow('生日', formatDate(account.Birthday))}
        </List>
        {'member' in this.props.member && <List mode="card">{this.renderCertifyInfo()}</List>}
        <List mode="card">
          {(['guoj', 'minz', 'huny', 'zhengzmm', 'xuel', 'xuew', 'zhuanyfx', 'zhic'] as const).map(name =>
            renderRow(choices[name].label, choices[name].text(state)),
          )}
        </List>
      </>
    )
  }

  /**
   * Expects 'member' to be in the state, which renderBody checks before calling. The park comes
   * from the last of the valid certifications, while the company names are worked out from the
   * whole member.
   */
  private renderCertifyInfo() {
    const { member } = this.props.member
    const valid = validCertifies(member)
    if (!valid.length) return <Row label="所在园区" extra="当前园区未认证" />
    return (
      <>
        <Row label="公司名称" extra={companyNames(member)} />
        <Row label="所在园区" extra={valid.at(-1)?.ParkName} />
      </>
    )
  }
}

export default template(PersonalInfoPage, 'accountEdit', 'user', 'member')
