/*
 * Keeps the form for announcing a visit and submits it as a work order. getCurrentMemberCertify
 * comes first: it stores the user and the member and fills in the form. judgePower fills it in
 * from the same records when the role changes, and commitFrom builds the order from form and
 * records. Effects of the user and common models are reached by name.
 */
import '@/session/user.model'
import { app, formatNow, Refusal, type Id } from '@/corekit'
import type { Account } from '@/services/authorization'
import type { Member } from '@/services/member'
import { parkCatalogueService } from '@/services/park'
import { ownMember } from '@/session/member.model'
import '@/components/form/common.model'
import { likelyRole, presetsOf, visitOrder, VisitorRole, type Visit } from './visit'

interface VisitState extends Visit {
  isEdit: boolean
  currentUser?: Partial<Account>
  currentMember?: Member
}

/**
 * The start values, and also the list of texts that getCurrentMemberCertify keeps once they are
 * filled in.
 */
const EMPTY = {
  visitorName: '',
  visitorMobile: '',
  visitorNum: '',
  visitorReason: '',
  byCompanyName: '',
  companyName: '',
  byUserName: '',
  byMobile: '',
  contactName: '',
  contactMobile: '',
  contactEmail: '',
  customerName: '',
}

/** A visit to a company of the park while it is announced. */
const visitor = app.model({
  namespace: 'visitor',
  state: (): VisitState => ({ ...EMPTY, type: VisitorRole.Respondent, stateDate: formatNow(), isEdit: false }),
  effects: {
    async getCurrentMemberCertify(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const currentUser = fx.select('user')
      if (!currentUser?.ID) return
      const currentMember = await ownMember(fx)
      // Stored before the role is settled, since judgePower and commitFrom read both records even
      // when no role was likely.
      fx.input({ currentUser, currentMember })
      // What was chosen and typed meanwhile stays. Only the member's record tells who may receive visitors.
      const type = fx.state.type === VisitorRole.Visitor ? VisitorRole.Visitor : likelyRole(currentMember)
      if (!type) return
      const presets = presetsOf(type, currentUser, currentMember)
      // Filled texts go over the presets: a typed visitorName stays, while an empty one takes the
      // preset.
      const typed = Object.entries(fx.state).filter(([key, value]) => key in EMPTY && value)
      fx.input({ ...presets, ...Object.fromEntries(typed) })
    },

    /** The person may have asked for a certification above the form. */
    async refreshMember(_, fx) {
      if (fx.state.currentUser) fx.input({ currentMember: await ownMember(fx) })
    },

    /** Fills the form in anew for the other role. */
    judgePower({ role }: { role: VisitorRole }, fx) {
      // Unlike the first filling, this overwrites typed names and contacts; visitorNum,
      // visitorReason and the date are not among the presets and stay.
      const { currentUser = {}, currentMember } = fx.state
      fx.input(presetsOf(role, currentUser, currentMember))
    },

    async commitFrom({ callback }: { callback: (id: Id) => void }, fx) {
      // The user stands in for contact fields left empty, and the member supplies the company ID
      // of a respondent.
      const { currentUser = {}, currentMember, ...visit } = fx.state
      const catalogue = await parkCatalogueService.getCateByCode('FKYY')
      if (!catalogue) throw new Refusal('当前园区暂未开通该服务')
      const data = visitOrder(visit, currentUser, currentMember, catalogue)
      await fx.put({ type: 'common/submitWorkOrder', data, callback })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    visitor: typeof visitor
  }
}
