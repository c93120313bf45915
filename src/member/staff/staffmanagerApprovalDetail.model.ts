/*
 * Loads one application and sends the administrator's decision on it. The decision builds on the
 * record in the state, so the loading effect has to finish first.
 */
import { app } from '@/corekit'
import { memberService, type MemberCertify } from '@/services/member'
import { CertifyUserType, complete, operationFields } from '../certifyOperation'

interface Review {
  /** Why it is returned; nothing passes it. */
  reason?: string
  callback: () => void
}

const model = app.model({
  namespace: 'staffmanagerApprovalDetail',
  state: {} as { staffmanagerApprovalDetail?: MemberCertify },
  effects: {
    async getStaffmanagerApprovalDetail({ data }: { data: string }, fx) {
      fx.input({ staffmanagerApprovalDetail: await memberService.getCertifyDetail(data) })
    },

    // Only an undefined reason passes the application; an empty string still returns it, with
    // empty Remarks. Without a loaded record neither the request nor the callback happens.
    async certifyUpdate({ reason, callback }: Review, fx) {
      const { staffmanagerApprovalDetail: record } = fx.state
      if (!record) return
      const decision = reason === undefined ? { IsValid: true } : { IsValid: false, Remarks: reason }
      const fields = operationFields(CertifyUserType.Audit, reason === undefined ? 'Pass' : 'Back')
      // The decision is spread last, so that it wins over the IsValid and Remarks of the record.
      await memberService.certifyUpdate([complete({ ...record, ...decision }, fields)])
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    staffmanagerApprovalDetail: typeof model
  }
}
