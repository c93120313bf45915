/*
 * Lists the applications for membership in tabs by status, and opens one for a decision. The
 * status field holds the choice of the tab; load reads it for each page that it requests, and
 * filter changes it and starts the list afresh. It isn't part of the component's state, so setting
 * it redraws nothing: the new rows come through the model.
 */
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { reviewTabs, TabStatusTag } from '@/components/tag/statusTabs'
import { Button, formatDateTime, ImageAuto, ListComponent, Tabs, template } from '@/corekit'
import { filePictureService } from '@/services/file'
import type { MemberCertify } from '@/services/member'
import { CertifyStatus, certifyStatusOf } from '@/session/certification'
import './staff.css'
import { staffName } from './staffActions'
import './staffmanagerApproval.model'

const approvalTabs = reviewTabs<CertifyStatus>(CertifyStatus.UNCONFIRM, CertifyStatus.COMPLETE, CertifyStatus.REFUSE)
/**
 * The index of the tab that is lit at first. It has to agree with the starting value of status,
 * because the first load goes by that field and not by the tab.
 */
const WAITING = 1

/** The applications to belong to the company. */
class StaffManagerApprovalPage extends ListComponent.Base<'staffmanagerApproval'> {
  override headerContent = '员工认证审核'
  override needsSignIn = true
  override scrollable = false
  override bodyClass = 'tabs-auto'
  private status: CertifyStatus | '' = CertifyStatus.UNCONFIRM

  override componentDidMount() {
    this.load(1)
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getStaffmanagerApproval', pageIndex, pages, status: this.status })
  }

  filter(index: number) {
    // Set before load, which reads it. A tab without a status of its own gives an empty string.
    this.status = approvalTabs[index]?.status ?? ''
    // The rows of the tab before must not stand under this one.
    this.dispatch({ type: 'init' })
    // Back to the first page, as page numbers of the former tab mean nothing for this one.
    this.load(1)
  }

  override renderItemsContent(application: MemberCertify) {
    const { ID, Account, UpdateTime } = application
    // Worked out from the application itself, since the chosen tab may have no status to go by.
    const status = certifyStatusOf(application)
    // Shared by the name, which opens any application, and by the button, which stands only on
    // unconfirmed ones.
    const open = () => this.goTo(`detail/${ID}`)
    return (
      <div className="card approval-item">
        <ImageAuto
          className="approval-picture"
          src={filePictureService.getPictureSrc({ BindTableName: 'STDMemberCertify', BindTableID: ID })}
        />
        <div className="approval-text">
          <div className="approval-title">
            <CardName onOpen={open}>{staffName(application)}</CardName>
            <TabStatusTag tabs={approvalTabs} status={status} />
          </div>
          <p className="caption">
            <Icon name="phone" size={14} />
            {Account?.Mobile}
          </p>
          <p className="caption">
            <Icon name="clock" size={14} />
            {formatDateTime(UpdateTime)}
            {status === CertifyStatus.UNCONFIRM && (
              <Button size="small" color="primary" onClick={open}>
                去审核
              </Button>
            )}
          </p>
        </div>
      </div>
    )
  }

  override renderBody() {
    return (
      <>
        <Tabs tabs={approvalTabs} index={WAITING} onChange={index => this.filter(index)} />
        <div>{this.getListView()}</div>
      </>
    )
  }
}

export default template(StaffManagerApprovalPage, 'staffmanagerApproval')
