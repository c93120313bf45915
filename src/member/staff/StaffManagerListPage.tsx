/*
 * Lists the confirmed staff of the administered company, with a search, a way to the waiting
 * applications and swipe actions on each row. The search text lives in the model's state, where
 * the list effect reads it, so load passes only page numbers. Both swipe actions ask first, then
 * dispatch to the model, and their callbacks start the list again from page 1.
 */
import { Avatar } from '@/components/avatar/Avatar'
import { CardName } from '@/components/card/CardName'
import { dialPrompt } from '@/components/dialPrompt'
import { Icon } from '@/components/icon/Icon'
import { StatusTag } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import { ListComponent, SearchBar, setEventWithLabel, SwipeRow, template, toast } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import './staff.css'
import { chooseRole, confirmUnbind, staffName } from './staffActions'
import './staffmanagerList.model'

/** A company's administrator looks after its staff. */
class StaffManagerListPage extends ListComponent.Base<'staffmanagerList'> {
  override headerContent = '员工管理'
  override needsSignIn = true

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.managerBrowse)
    this.load(1)
  }

  /**
   * The count of waiting applications is asked only along with page 1, because that request
   * fetches the applications themselves and needn't be repeated for later pages. It isn't waited
   * for: the returned promise stands for the list alone.
   */
  override load(pageIndex: number, pages?: number) {
    if (pageIndex === 1) this.dispatch({ type: 'getApprovalCount' })
    return this.dispatch({ type: 'getstaffmanagerList', pageIndex, pages })
  }

  /**
   * The key must be in the state before load runs, since the effect takes it from there. Page 1
   * follows because earlier page positions belong to the former result.
   */
  search(key: string) {
    this.input({ key })
    this.load(1)
  }

  goToApproval() {
    this.goTo('approval')
    setEventWithLabel(TrackingEvents.certificationAudit)
  }

  confirmBtn(staff: MemberCertify) {
    confirmUnbind(staffName(staff), () =>
      this.dispatch({
        type: 'unBindComPany',
        params: staff,
        // One row less shifts the rest: with 15 rows a page, the former row 16 is now row 15, and
        // going on with page 2 would skip it. Hence the start from page 1.
        callback: () => toast.success('已解绑', 2, () => this.load(1)),
      }),
    )
  }

  changeInfo(item: MemberCertify) {
    chooseRole(role =>
      this.dispatch({
        type: 'changeCetifyInfo',
        item,
        role,
        callback: () => toast.success('修改成功', 2, () => this.load(1)),
      }),
    )
  }

  /**
   * The count is undefined until its answer comes; that and 0 both show the plain text, and the
   * button leads to the applications in either case.
   */
  override renderHeader() {
    const { key, approvalCount } = this.props.state
    return (
      <>
        {super.renderHeader()}
        <SearchBar className="staff-search" value={key} onChange={key => this.search(key)} />
        <button type="button" className="staff-notice" onClick={() => this.goToApproval()}>
          {approvalCount ? (
            <>
              <Icon name="newmessage" size={18} />
              您有{approvalCount}个员工认证申请待审核
            </>
          ) : (
            '员工认证审核请点此进入'
          )}
          <Icon name="caret-right-bold" size={12} />
        </button>
      </>
    )
  }

  /**
   * The tag compares PermissionIDs as a string and as a whole: "1" gives the active look, anything
   * else, even a list that contains 1, the other. A row without PermissionNames has no tag, and
   * one without a mobile number no call button.
   */
  override renderItemsContent(staff: MemberCertify) {
    const { ID, Account, PermissionIDs, PermissionNames } = staff
    const name = staffName(staff)
    return (
      <div className="card staff-item">
        <SwipeRow
          actions={[
            { text: '企业解绑', danger: true, onTap: () => this.confirmBtn(staff) },
            { text: '修改角色', onTap: () => this.changeInfo(staff) },
          ]}
        >
          <div className="staff-row">
            <Avatar path={Account?.Avatar} size={45} />
            <CardName onOpen={() => this.goTo(`staffdetail/${ID}`)}>{name}</CardName>
            {PermissionNames && (
              <StatusTag kind={PermissionIDs === '1' ? 'active' : 'over'}>{PermissionNames}</StatusTag>
            )}
            {Account?.Mobile && (
              <button
                type="button"
                className="staff-call"
                aria-label={`拨打${name}的电话`}
                onClick={() => dialPrompt(Account.Mobile ?? '')}
              >
                {Account.Mobile}
              </button>
            )}
          </div>
        </SwipeRow>
      </div>
    )
  }
}

export default template(StaffManagerListPage, 'staffmanagerList')
