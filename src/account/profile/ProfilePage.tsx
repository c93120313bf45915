/*
 * Shows the profile with rows that can be changed in place. A choice goes into the accountEdit
 * state first and is saved from there; a text opens the edit route, with its key and label in the
 * address. A failed save leaves a flag, upon which a reload or unmounting sends the state again.
 * The cards beyond the account appear as their data arrives.
 */
import { List } from 'antd-mobile'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import { NavigationBar, Row, setEventWithLabel, StateView, template, Validators, ViewComponent } from '@/corekit'
import './accountEdit.model'
import { AvatarRow } from './AvatarRow'
import { BirthdayRow, ChoiceRow } from './ChoiceRows'
import { PERSONAL_CLASSES, readInterests, writeInterests, type choices, type Profile } from './fields'
import { InterestPicker } from './InterestPicker'
import { ProfileWaiting } from './ProfileWaiting'

/** What people tell about themselves. Choices are saved as they are made, texts on a page of their own. */
class ProfilePage extends ViewComponent.Base<'accountEdit', 'user'> {
  override headerContent = '个人资料'
  override needsSignIn = true
  override barShadow = 'theme-white' as const
  override state = { isChoosingInterests: false }
  /** A choice couldn't be saved: it goes with the next one, or when the page is left. */
  private isUnsaved = false
  /**
   * Kept until a save that carried it has succeeded, so the save after a failed one sends the
   * picture again.
   */
  private avatar: Promise<FormData | undefined> | undefined

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  override componentWillUnmount() {
    // Without this, a choice whose save failed would stay in the shared state and not be sent on
    // leaving.
    if (this.isUnsaved) void this.save()
  }

  /** The account is what the page can't do without. */
  override hasContent() {
    return this.props.state.account !== undefined
  }

  /**
   * The order matters: save passes no change of its own, so saveData takes what the model's state
   * holds at that point.
   */
  private choose(change: Profile) {
    this.input(change)
    void this.save()
  }

  /**
   * The field is set at once, so a choice made while the picture is being prepared waits for it in
   * save and sends it along. When the promise yields undefined, no save is started.
   */
  private chooseAvatar(avatar: Promise<FormData | undefined>) {
    this.avatar = avatar
    void avatar.then(form => form && this.save())
  }

  private async save() {
    // Cleared before sending, not on success: otherwise a save that succeeds late could wipe the
    // mark left by another one that failed meanwhile.
    this.isUnsaved = false
    // The promise itself is held on to, as the callback compares it with the field later.
    const { avatar } = this
    this.dispatch({
      type: 'saveData',
      avatar: await avatar,
      // Another picture may have been chosen while this save ran. If A was sent and the field now
      // holds B, the two differ and B stays for its own save; only an unchanged field is emptied.
      callback: () => {
        if (this.avatar === avatar) this.avatar = undefined
        if (avatar) setEventWithLabel(TrackingEvents.uploadPicture)
        setEventWithLabel(TrackingEvents.modificationPersonalData)
      },
    }).then(undefined, () => {
      this.isUnsaved = true
    })
  }

  /** Loads what is missing; what the person has chosen meanwhile must not be lost by it. */
  private async reload() {
    if (this.isUnsaved) await this.save()
    this.retry()
  }

  /**
   * An empty nickname or a wrong email keeps the person on the page. With no account loaded there
   * is nothing to check, so going back must stay possible.
   */
  private leave() {
    const { account } = this.props.state
    const isComplete =
      !account || isValid(Validators.required(account.NickName, '昵称'), Validators.email(account.Email, '邮箱'))
    if (isComplete) this.goBack()
  }

  override renderHeaderLeft() {
    return <NavigationBar.Back onBack={() => this.leave()} />
  }

  /**
   * The true name can be tapped only while the account has none, and the row then shows
   * RealNameedit. The policy card needs both the person's tags and the offered ones, the same pair
   * without which applyTags returns nothing to save.
   */
  override renderBody() {
    const { state, user } = this.props
    const { account } = state
    if (!account) return <ProfileWaiting />
    return (
      <>
        <List mode="card">
          <AvatarRow path={user.avatar?.Image} onChoose={avatar => this.chooseAvatar(avatar)} />
          {this.renderText('NickName', '昵称', account.NickName)}
          {this.renderText('RealNameedit', '真实姓名', account.RealName || state.RealNameedit, !account.RealName)}
          {this.renderText('Email', '邮箱', account.Email)}
          {this.renderChoice('Gender')}
          {this.renderChoice('guoj')}
          {this.renderChoice('minz')}
          {this.renderChoice('huny')}
          <BirthdayRow
            value={account.Birthday}
            placeholder="请选择"
            onChoose={Birthday => this.choose({ account: { ...account, Birthday } })}
          />
        </List>
        {state.personInfo && (
          <List mode="card">
            {this.renderText('Idiograph', '个性签名', state.personInfo.Idiograph)}
            {this.renderInterests()}
            {this.renderChoice('jiax')}
          </List>
        )}
        {state.otherInfoDetail && state.otherInfoDic && (
          <List mode="card">
            {this.renderChoice('zhengzmm')}
            {this.renderChoice('xuel')}
            {this.renderChoice('xuew')}
            {this.renderChoice('zhic')}
            {this.renderChoice('zhuanyfx')}
          </List>
        )}
        {this.renderRest()}
      </>
    )
  }

  /** What is there can be changed, also when the rest couldn't be loaded. */
  private renderRest() {
    const { personInfo, personInfoDic } = this.props.state
    // An empty personInfo object is truthy and so counts as loaded; it is what the model stores
    // when the server has no record yet.
    if (!this.failureText || (personInfo && personInfoDic)) return null
    return <StateView kind="failed" text={this.failureText} action="重新加载" onAction={() => this.reload()} />
  }

  /**
   * The label is encoded because it becomes one segment of the path. Without canEdit the row gets
   * no click handler.
   */
  private renderText(key: string, label: string, value: string | undefined, canEdit = true) {
    return (
      <Row
        label={label}
        value={value}
        placeholder={`请输入${label}`}
        lines={1}
        onClick={canEdit ? () => this.goTo(`edit/${key}/${encodeURIComponent(label)}`) : undefined}
      />
    )
  }

  private renderChoice(name: keyof typeof choices) {
    return (
      <ChoiceRow name={name} profile={this.props.state} placeholder="请选择" onChoose={change => this.choose(change)} />
    )
  }

  /**
   * With 阅读 and 运动 chosen, the row reads 阅读等2个爱好. The picker is offered the tags of layer 1, or an
   * empty list while the tags aren't loaded.
   */
  private renderInterests() {
    const { personInfo, personInfoDic } = this.props.state
    const interests = readInterests(personInfo)
    const toggle = (isChoosingInterests: boolean) => this.setState({ isChoosingInterests })
    return (
      <>
        <Row
          label="兴趣爱好"
          value={interests.length ? `${interests[0]?.TagName}等${interests.length}个爱好` : ''}
          placeholder="请选择"
          onClick={() => toggle(true)}
        />
        <InterestPicker
          open={this.state.isChoosingInterests}
          options={personInfoDic?.[PERSONAL_CLASSES.interests]?.filter(({ Layer }) => Layer === 1) ?? []}
          value={interests}
          onClose={() => toggle(false)}
          onConfirm={chosen => {
            // The picker doesn't close itself on confirming.
            toggle(false)
            // The record is spread first so that its other fields survive; writeInterests then
            // replaces the names and the values together, which keeps the two lists in step.
            this.choose({ personInfo: { ...personInfo, ...writeInterests(chosen) } })
          }}
        />
      </>
    )
  }
}

export default template(ProfilePage, 'accountEdit', 'user')
