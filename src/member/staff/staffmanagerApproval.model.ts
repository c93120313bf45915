/*
 * Keeps the page of applications to the administered company, filtered by their status.
 */
import { app, type PagedResult } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import type { CertifyStatus } from '@/session/certification'
import { ownStaff } from '@/session/companyStaff'

interface Query {
  pageIndex: number
  pages?: number
  /** "" for all. */
  status: CertifyStatus | ''
}

const model = app.model({
  namespace: 'staffmanagerApproval',
  state: {} as PagedResult<MemberCertify>,
  effects: {
    // Several pages come as one request: pages = 3 asks for 45 rows from pageIndex on. Without
    // pages it is the usual 15.
    async getStaffmanagerApproval({ pageIndex, pages = 1, status }: Query, fx) {
      await fx.page(() => ownStaff(fx, { pageIndex, PageSize: 15 * pages, CertifyStatus: status }), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    staffmanagerApproval: typeof model
  }
}
