import { app, type Id } from '@/corekit'
import { memberService, type MemberCertify } from '@/services/member'
import { ownCompany } from '@/session/companyStaff'
import '@/session/member.model'
import { currentPark } from '@/session/park'

interface Card {
  contactDetail?: MemberCertify
  /** The address names nobody with whom the person works. */
  isStranger?: boolean
}

/** One colleague. */
const model = app.model({
  namespace: 'orvanecontactDetail',
  state: {} as Card,
  effects: {
    async getContactDetail({ contactId }: { contactId: Id }, fx) {
      await fx.put({ type: 'member/getCurrentMemberInfo' })
      const CompanyID = ownCompany(fx.select('member')?.member)
      const contactDetail = CompanyID ? await memberService.getCertifyDetail(contactId) : undefined
      const isColleague =
        contactDetail?.IsValid === true &&
        contactDetail.CompanyID === CompanyID &&
        Number(contactDetail.ParkID) === Number(currentPark().ParkID)
      fx.input(isColleague ? { contactDetail } : { isStranger: true })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvanecontactDetail: typeof model
  }
}
