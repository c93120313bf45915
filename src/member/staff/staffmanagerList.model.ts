/*
 * Keeps the staff list, its search text and the number of waiting applications, and carries out
 * the unbinding and the change of role. The detail page uses the last two as well, so they take
 * the record as an argument and leave the reloading to the caller's callback.
 */
import { app, type PagedResult } from '@/corekit'
import { memberCertifyService, memberService, type MemberCertify } from '@/services/member'
import { CertifyStatus, companyRoleNames } from '@/session/certification'
import { CompanyRole } from '@/session/companyRole'
import { ownStaff } from '@/session/companyStaff'
import { CertifyCancelStatus, CertifyUserType, complete, operationFields } from '../certifyOperation'

interface StaffList extends PagedResult<MemberCertify> {
  /** Search text. */
  key?: string
  /** How many applications wait. */
  approvalCount?: number
}

/** The server counts by the rows it gives, so all must fit in one page. */
const ALL_APPLICATIONS = 10010

const model = app.model({
  namespace: 'staffmanagerList',
  state: {} as StaffList,
  effects: {
    // The search text comes from the state and not from the action, so later pages keep the same
    // filter; before any search it is "". With pages = 2 one request asks for 30 rows.
    async getstaffmanagerList({ pageIndex, pages = 1 }: { pageIndex: number; pages?: number }, fx) {
      const { key = '' } = fx.state
      const query = { pageIndex, PageSize: 15 * pages, CertifyStatus: CertifyStatus.COMPLETE, key }
      await fx.page(() => ownStaff(fx, query), { pages })
    },

    // The number is the length of the list received: with a page of 15 it could never exceed 15.
    // An answer without Items leaves it undefined, which the page treats like none.
    async getApprovalCount(_, fx) {
      const waiting = { pageIndex: 1, PageSize: ALL_APPLICATIONS, CertifyStatus: CertifyStatus.UNCONFIRM }
      const { Items } = await ownStaff(fx, waiting)
      fx.input({ approvalCount: Items?.length })
    },

    // The callback runs only after the server has answered; if the call is rejected, no success
    // message appears.
    async unBindComPany({ params, callback }: { params: MemberCertify; callback: () => void }) {
      const fields = {
        ...operationFields(CertifyUserType.Audit, 'Unbind'),
        CancelStatus: CertifyCancelStatus.Remove,
      }
      await memberService.certifyCancel(complete(params, fields))
      callback()
    },

    async changeCetifyInfo({ item, role, callback }: { item: MemberCertify; role: CompanyRole; callback: () => void }) {
      const { ID, MemberID, ParkID, CompanyID, CompanyName } = item
      // Unlike the unbinding, this sends chosen fields and not the whole record. The id and the
      // name of the role are both derived from role, so they can't drift apart; the id goes out as
      // a string, as the list compares it.
      await memberCertifyService.CertifyChangeInfo({
        ID,
        PermissionIDs: String(role),
        PermissionNames: companyRoleNames[role],
        MemberID,
        ParkID,
        CompanyID,
        CompanyName,
        ...operationFields(CertifyUserType.Audit, 'Update'),
      })
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    staffmanagerList: typeof model
  }
}
