import { app, type PagedResult } from 'corekit'
import type { MemberCertify } from 'services/member'
import type { CertifyStatus } from '../certification'
import { ownStaff } from './ownStaff'

const model = app.model({
  namespace: 'staffmanagerApproval',
  perPage: true,
  state: {} as PagedResult<MemberCertify>,
  effects: {
    async getStaffmanagerApproval({ pageIndex = 1, status }: { pageIndex?: number; status: CertifyStatus }, fx) {
      await fx.page(() => ownStaff(fx, { pageIndex, PageSize: 15, CertifyStatus: status }))
    },
  },
})

declare module 'corekit' {
  interface Models {
    staffmanagerApproval: typeof model
  }
}
