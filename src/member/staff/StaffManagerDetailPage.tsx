/*
 * Shows one staff member's record with its contact data, and lets the administrator change the
 * role or unbind the person. Mounting and refreshing both load the record, by the id in the route,
 * into the state of staffmanagerDetail. The staff getter hands it on to the body, the footer and
 * both actions. The actions run as effects of staffmanagerList, so both models are imported, and
 * each ends in a callback that leaves the page or loads the record again.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { StatusTag } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import { Button, formatDateTime, Row, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import { PersonHead } from '../PersonHead'
import { RecordWaiting } from '../RecordWaiting'
import { chooseRole, confirmUnbind } from './staffActions'
import './staffmanagerDetail.model'
import './staffmanagerList.model'

/** One of the staff: the administrator changes the role or ends the membership in the company. */
class StaffManagerDetailPage extends ViewComponent.Base<'staffmanagerDetail'> {
  override headerContent = '员工管理'
  override needsSignIn = true

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  /**
   * A route without an id asks with the empty string, as the effect takes a string.
   */
  load() {
    this.dispatch({ type: 'getStaffmanagerDetail', data: this.props.match.params.id ?? '' })
  }

  /** Nothing is shown or done before both are there. */
  get staff() {
    const record = this.props.state.staffmanagerDetail
    return record?.Account && { record, account: record.Account }
  }

  confirmBtn() {
    const { staff } = this
    if (!staff) return
    // RealName of the account comes first, then NickName; with neither, the question shows empty
    // brackets 【】.
    confirmUnbind(staff.account.RealName || staff.account.NickName || '', () =>
      this.dispatch({
        type: 'staffmanagerList/unBindComPany',
        params: staff.record,
        // The membership has ended by now, so the page goes back instead of loading the record
        // again.
        callback: () => {
          toast.success('已解绑', 2, () => this.goBack())
          setEventWithLabel(TrackingEvents.unbindManagerCertification)
        },
      }),
    )
  }

  changeInfo() {
    const { staff } = this
    if (!staff) return
    // The record is taken before the sheet opens, so the chosen role goes to the person shown at
    // that moment, even if the state changes meanwhile.
    chooseRole(role =>
      this.dispatch({
        type: 'staffmanagerList/changeCetifyInfo',
        item: staff.record,
        role,
        // Here the membership goes on: the page stays and fetches the record anew, since the
        // effect itself doesn't write the new role into this page's state.
        callback: () => {
          toast.success('修改成功', 1, () => this.load())
          setEventWithLabel(TrackingEvents.changingManagerRoles)
        },
      }),
    )
  }

  override renderBody() {
    if (!this.staff) return <RecordWaiting />
    const { record, account } = this.staff
    return (
      <>
        <PersonHead person={record}>
          {record.PermissionNames && <StatusTag kind="active">{record.PermissionNames}</StatusTag>}
        </PersonHead>
        {(account.Mobile || account.Email) && (
          <List mode="card" header="联系方式">
            {account.Mobile && <Row label="联系电话" value={account.Mobile} />}
            {account.Email && <Row label="联系邮箱" value={account.Email} />}
          </List>
        )}
        <List mode="card" header="其他信息">
          <Row label="提交时间" value={formatDateTime(record.InputTime)} />
          <Row label="审核时间" value={formatDateTime(record.UpdateTime)} />
        </List>
      </>
    )
  }

  override renderFooter() {
    if (!this.staff) return null
    return (
      <FootBar>
        <Button size="large" onClick={() => this.changeInfo()}>
          修改角色
        </Button>
        <Button size="large" color="primary" onClick={() => this.confirmBtn()}>
          企业解绑
        </Button>
      </FootBar>
    )
  }
}

export default template(StaffManagerDetailPage, 'staffmanagerDetail')
