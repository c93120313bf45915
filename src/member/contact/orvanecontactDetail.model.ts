/*
 * Loads one certification by its id and keeps it only if it belongs to a colleague. The state ends
 * with either the record or the stranger mark.
 */
import { app, type Id } from '@/corekit'
import { memberService, type MemberCertify } from '@/services/member'
import { ownCompany } from '@/session/companyStaff'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { askAsPerson } from '@/session/stillWanted'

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
      const CompanyID = ownCompany(await askAsPerson(() => ownMember(fx)))
      // A person without a company has no colleagues, so no request is made.
      const contactDetail = CompanyID ? await memberService.getCertifyDetail(contactId) : undefined
      // The record must be valid and of the same company and park. The park ids are compared as
      // numbers, so "7" and 7 match.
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
