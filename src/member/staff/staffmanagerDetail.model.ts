/*
 * Holds the one record of the staff detail page; the field stays undefined until the first answer.
 */
import { app } from '@/corekit'
import { memberService, type MemberCertify } from '@/services/member'

const model = app.model({
  namespace: 'staffmanagerDetail',
  state: {} as { staffmanagerDetail?: MemberCertify },
  effects: {
    async getStaffmanagerDetail({ data }: { data: string }, fx) {
      fx.input({ staffmanagerDetail: await memberService.getCertifyDetail(data) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    staffmanagerDetail: typeof model
  }
}
