/*
 * Prepares the application form and sends it. initPage fetches the person and the id of the
 * certified role side by side, the page then writes its inputs into the same state, and certify
 * turns that state into a request. After a successful write the member model is told to refresh
 * and the page receives the new id.
 */
import { app } from '@/corekit'
import '@/session/user.model'
import type { Account } from '@/services/authorization'
import type { Customer } from '@/services/customer'
import { memberService, type MemberCertify } from '@/services/member'
import { tagService } from '@/services/tag'
import { companyRoleNames } from '@/session/certification'
import { CompanyRole } from '@/session/companyRole'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { askAsPerson } from '@/session/stillWanted'
import { CertifyUserType, operationFields } from '../certifyOperation'

/** The role of everybody who is certified with a company, as the server's dictionary names it. */
const CERTIFIED = '企业认证'

interface CertifyForm {
  type: CompanyRole
  company?: Customer
  department?: string
  realname?: string
  mobile?: string
  Account?: Partial<Account>
  memberID?: number
  /** Id of the role in the dictionary. */
  companyCertifID?: number
}

const model = app.model({
  namespace: 'certifyForm',
  state: { type: CompanyRole.COMPANY_STAFF } as CertifyForm,
  effects: {
    async initPage(_, fx) {
      fx.put({ type: 'showLoading' })
      // Neither answer needs the other, so both are asked for at once, and the loading sign goes
      // only after both.
      await Promise.all([
        fx.put({ type: 'getMember' }),
        fx.put({ type: 'getTagByTagClass', params: 'MEMBER/MEMBER_ROLE' }),
      ])
      fx.put({ type: 'hideLoading' })
    },

    async getMember(_, fx) {
      // The server may not know the person as a member yet.
      const member = await askAsPerson(() => ownMember(fx))
      // The member's account goes first, then the signed-in user. The empty object at the end
      // keeps Account defined, which the page takes as the sign that it may be used.
      const Account = member?.Account ?? fx.select('user') ?? {}
      // What was typed meanwhile stays, unless the server knows better.
      const realname = Account.RealName || fx.state.realname || ''
      // An empty number in the account is passed over like a missing one, so a typed number
      // survives it.
      const mobile = Account.Mobile || fx.state.mobile || ''
      fx.input({ Account, memberID: member?.ID, realname, mobile })
    },

    async getTagByTagClass({ params }: { params: string }, fx) {
      const roles = await tagService.getTagByTagClass(params)
      // If several entries bear this name the last one wins; if none does, the id is undefined and
      // the request goes without a role id.
      const companyCertifID = roles.filter(({ TagName }) => TagName === CERTIFIED).at(-1)?.ID
      fx.input({ companyCertifID })
    },

    async certify({ callback }: { callback: (id: number) => void }, fx) {
      // A rejected request ends the effect here, so neither the refresh nor the callback runs.
      const { ID } = await memberService.certify(certifyRequest(fx.state))
      fx.put({ type: 'member/refresh' })
      callback(ID)
    },
  },
})

/**
 * The park is read at the moment of sending. The member's id falls back to the account's MemberID
 * and then to the account's own ID, for a person who isn't a member yet. The spread at the end
 * adds UserType 2, Source 2 and the operation 提交认证 with value 1.
 */
function certifyRequest(form: CertifyForm): Partial<MemberCertify> {
  const { type, company, Account } = form
  const { ParkID, ParkName } = currentPark()
  return {
    MemberID: form.memberID || Account?.MemberID || Account?.ID,
    ParkName,
    ParkID,
    CompanyName: company?.CustomerName,
    CompanyID: company?.ID,
    Permission: [{ ID: type, Name: companyRoleNames[type] }],
    RoleID: form.companyCertifID,
    RoleName: CERTIFIED,
    RealName: form.realname || Account?.RealName,
    Mobile: form.mobile || Account?.Mobile,
    PositionName: form.department,
    ...operationFields(CertifyUserType.Submit, 'Submit'),
  }
}

declare module '@/corekit' {
  interface Models {
    certifyForm: typeof model
  }
}
