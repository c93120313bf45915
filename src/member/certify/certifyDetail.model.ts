/*
 * Loads one certification and ends it on request. The write is built from the record in the state,
 * so getCertify must have answered first; without a record unBindCompany does nothing and doesn't
 * call back.
 */
import { app } from '@/corekit'
import { memberService, type MemberCertify } from '@/services/member'
import {
  CertifyCancelStatus,
  CertifyOperation,
  CertifyOperationValue,
  CertifySource,
  CertifyUserType,
  complete,
} from '../certifyOperation'

const model = app.model({
  namespace: 'certifyDetail',
  state: {} as { certifyDetail?: MemberCertify },
  effects: {
    async getCertify({ params }: { params: string }, fx) {
      fx.input({ certifyDetail: await memberService.getCertify(params) })
    },

    /** Withdraws an application that waits, or leaves the company. */
    async unBindCompany({ kind, callback }: { kind: 'Cancel' | 'Unbind'; callback: () => void }, fx) {
      const { certifyDetail } = fx.state
      if (!certifyDetail) return
      // UserType and Source only fill in where the record has none, whereas the three fields after
      // the spread replace the record's. Cancel sends value 3 with status 1, Unbind value 2 with
      // status 2.
      await memberService.certifyCancel({
        ...complete(certifyDetail, { UserType: CertifyUserType.Submit, Source: CertifySource.APP }),
        Operation: CertifyOperation[kind],
        OperationValue: CertifyOperationValue[kind],
        CancelStatus: kind === 'Cancel' ? CertifyCancelStatus.Cancel : CertifyCancelStatus.Remove,
      })
      fx.put({ type: 'member/refresh' })
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    certifyDetail: typeof model
  }
}
