import { app } from 'corekit'
import { memberService, type MemberCertify } from 'services/member'

const model = app.model({
  namespace: 'staffmanagerDetail',
  perPage: true,
  state: {} as { staffmanagerDetail?: MemberCertify },
  effects: {
    async getStaffmanagerDetail({ data }: { data: string }, fx) {
      fx.put({ type: 'input', data: { staffmanagerDetail: await memberService.getCertifyDetail(data) } })
    },
  },
})

declare module 'corekit' {
  interface Models {
    staffmanagerDetail: typeof model
  }
}
