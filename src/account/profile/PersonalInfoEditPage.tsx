/*
 * Collects changes to the profile in component state and sends them together. Each render lays
 * this draft over the accountEdit state, so the rows show an edit at once while the model stays as
 * it was. The button checks the merged values, waits for the picture and dispatches saveData,
 * whose callback reports success and leads back.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import { Button, InputRow, setEventWithLabel, template, toast, Validators, ViewComponent } from '@/corekit'
import './accountEdit.model'
import { AvatarRow } from './AvatarRow'
import { BirthdayRow, ChoiceRow } from './ChoiceRows'
import type { choices, Profile } from './fields'
import { ProfileWaiting } from './ProfileWaiting'
import './profile.css'

/** Changes the personal information in one form, above the page that shows it. */
class PersonalInfoEditPage extends ViewComponent.Base<'accountEdit', 'user'> {
  static override readonly isFurtherStep = true
  override headerContent = '个人信息编辑'
  override needsSignIn = true
  /**
   * Holds just the top-level parts of the profile that were touched.
   */
  override state: { change: Profile } = { change: {} }
  /**
   * A promise, since the row may hand the picture over before it is ready. It isn't shown from
   * here, so it needs no place in the state.
   */
  private avatar: Promise<FormData | undefined> | undefined

  /**
   * The merge is shallow: an account in the draft replaces the stored one whole. That is why the
   * handlers below spread the full account; a bare { NickName } would lose the email and the ID.
   */
  private get profile(): Profile {
    return { ...this.props.state, ...this.state.change }
  }

  /**
   * Earlier changes are spread first, because setState replaces change as a whole. A nickname
   * followed by a true name thus gives { account, RealNameedit } and not RealNameedit alone.
   */
  private choose(change: Profile) {
    this.setState({ change: { ...this.state.change, ...change } })
  }

  private async submit() {
    // Read from the merged profile, so that fields nobody touched pass with their stored values.
    const { account, RealNameedit } = this.profile
    const isReady = isValid(
      Validators.required(account?.NickName, '昵称'),
      Validators.required(account?.RealName || RealNameedit, '真实姓名'),
      Validators.email(account?.Email, '邮箱'),
    )
    if (!isReady) return
    // Undefined when no picture was chosen. If the promise rejects, the method ends here and
    // nothing is dispatched.
    const avatar = await this.avatar
    await this.dispatch({ type: 'saveData', change: this.state.change, avatar, callback: () => this.finish() })
  }

  /**
   * Runs as the callback of saveData, which the model calls only after the save has succeeded; a
   * failed one leaves the form and its draft in place.
   */
  private finish() {
    setEventWithLabel(TrackingEvents.uploadPicture)
    setEventWithLabel(TrackingEvents.modificationPersonalData)
    toast.success('修改成功', 2, () => this.goBack())
  }

  override renderBody() {
    const { profile } = this
    const { account, RealNameedit } = profile
    if (!account) return <ProfileWaiting />
    return (
      <List mode="card">
        <AvatarRow path={this.props.user.avatar?.Image} onChoose={avatar => (this.avatar = avatar)} />
        <InputRow
          label="昵称"
          placeholder="请输入昵称"
          maxLength={10}
          value={account.NickName}
          onChange={NickName => this.choose({ account: { ...account, NickName } })}
        />
        <InputRow
          label="真实姓名"
          placeholder="请输入真实姓名"
          disabled={Boolean(this.props.state.account?.RealName)}
          value={account.RealName || RealNameedit}
          onChange={RealNameedit => this.choose({ RealNameedit })}
        />
        <InputRow
          label="邮箱"
          placeholder="请输入邮箱"
          value={account.Email}
          onChange={Email => this.choose({ account: { ...account, Email } })}
        />
        {this.renderChoice('Gender')}
        {this.renderChoice('guoj')}
        {this.renderChoice('minz')}
        {this.renderChoice('huny', '请选择婚姻')}
        <BirthdayRow
          value={account.Birthday}
          placeholder="请选择日期"
          onChoose={Birthday => this.choose({ account: { ...account, Birthday } })}
        />
        {this.renderChoice('zhengzmm')}
        {this.renderChoice('xuel')}
        {this.renderChoice('xuew')}
        {this.renderChoice('zhic')}
        {this.renderChoice('zhuanyfx')}
      </List>
    )
  }

  /**
   * Takes the merged profile so that one choice builds on another: guoj and minz both write into
   * personInfo, and the second must spread the first one's result to keep it.
   */
  private renderChoice(name: keyof typeof choices, placeholder?: string) {
    return (
      <ChoiceRow
        name={name}
        profile={this.profile}
        placeholder={placeholder}
        onChoose={change => this.choose(change)}
      />
    )
  }

  override renderFooter() {
    return (
      <FootBar>
        <Button block color="primary" size="large" onClick={() => this.submit()}>
          修改
        </Button>
      </FootBar>
    )
  }
}

export default template(PersonalInfoEditPage, 'accountEdit', 'user')
