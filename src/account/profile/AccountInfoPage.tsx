/*
 * Shows the account as rows and sends edits through modifyPersonInfoAction. Two dispatches on
 * mounting fetch the picture and the person's data into the accountinfo model, from which the page
 * draws; until info is there, it shows the waiting view. Gender and birthday go out as data, a new
 * picture as file. The other rows are for reading only.
 */
import { List } from 'antd-mobile'
import { Picker, Row, template, ViewComponent } from '@/corekit'
import type { AccountEdit } from '@/services/authorization'
import { chosenUnit } from '@/session/unit'
import './accountinfo.model'
import { AvatarRow } from './AvatarRow'
import { BirthdayRow } from './ChoiceRows'
import { genderText } from './fields'
import { ProfileWaiting } from './ProfileWaiting'

/**
 * The order of this list is the order in the picker. Each option carries its own number, so moving
 * one doesn't change what is sent.
 */
const GENDERS = [0, 2, 1].map(value => ({ label: genderText(value), value }))

/** The position that says most of a person: a full one, if there is one outside the chosen unit. */
function mainPosition({ Positions = [] }: AccountEdit) {
  // The comparison is strict, so the id is made a string first: 12 and "12" would otherwise count
  // as different units.
  const others = Positions.filter(({ UnitID }) => String(UnitID) !== chosenUnit().UnitID)
  // With a part-time position A and full ones B and C this gives B; with A alone, A; with none
  // left, undefined, which the page shows as blank rows.
  return others.find(({ IsPartTime }) => !IsPartTime) ?? others[0]
}

/** The person's account and place in the company. There is no button to save: each change goes out at once. */
class AccountInfoPage extends ViewComponent.Base<'accountinfo'> {
  override headerContent = '个人信息'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'getHeadImageAction', fail: () => undefined })
    this.dispatch({ type: 'getPersonInfoAction' })
  }

  /**
   * Only the person's data counts. The picture may come later or not at all, since headImage is
   * read with an optional path.
   */
  protected override hasContent() {
    return this.props.state.info !== undefined
  }

  private async upload(avatar: Promise<FormData | undefined>) {
    // AvatarRow catches a failure to read the picture and resolves to undefined, so nothing needs
    // catching here and nothing is sent.
    const file = await avatar
    if (file) this.dispatch({ type: 'modifyPersonInfoAction', file })
  }

  override renderBody() {
    const { info, headImage } = this.props.state
    if (!info) return <ProfileWaiting />
    const { RealName, Mobile, Email, Gender, Birthday } = info.Account
    const { UnitName, DeptName, PositionName } = mainPosition(info) ?? {}
    return (
      <>
        <List mode="card">
          <AvatarRow path={headImage?.Image} onChoose={avatar => void this.upload(avatar)} />
          <Row label="姓名" value={RealName ?? ''} />
          <Row label="电话" value={Mobile ?? ''} />
          <Row label="邮箱" value={Email ?? ''} />
          <Picker
            title="选择性别"
            options={GENDERS}
            value={[Gender ?? 0]}
            onOk={([Gender]) => this.dispatch({ type: 'modifyPersonInfoAction', data: { Gender: Number(Gender) } })}
          >
            {({ onClick }) => <Row label="性别" value={genderText(Gender)} onClick={onClick} />}
          </Picker>
          <BirthdayRow
            title="选择生日"
            value={Birthday}
            placeholder="请选择(可选)"
            onChoose={Birthday => this.dispatch({ type: 'modifyPersonInfoAction', data: { Birthday } })}
          />
        </List>
        <List mode="card">
          <Row label="所在企业" value={UnitName ?? ''} />
          <Row label="部门" value={DeptName ?? ''} />
          <Row label="岗位" value={PositionName ?? ''} />
        </List>
      </>
    )
  }
}

export default template(AccountInfoPage, 'accountinfo')
