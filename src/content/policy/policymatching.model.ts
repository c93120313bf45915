import { app, isAnonymous } from '@/corekit'
import { authorizationUserProfileService } from '@/services/authorization'
import { companyCompanyIndexService, type CompanyInfo } from '@/services/company'
import { policyService, type PolicyTagClass } from '@/services/policy'
import { validCertifies } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { savedTags, type Choice } from './tagChoice'

/** As whom somebody looks for policies. */
export const Identity = { Person: 1, Company: 2 }

/** So long after the save the message stays that the new policies are looked for. */
const PAUSE = 500

interface State {
  /** The classes of the tags that policies carry, and of those that describe persons. */
  ApplyTags?: PolicyTagClass[]
  PersonApplyTags?: PolicyTagClass[]
  /** What is chosen of both; at first what was saved, absent until that has come. */
  GetTagApplyInfos?: Choice[]
  selectedType?: number
  hasCompanyCertify?: boolean
  parmcompany?: CompanyInfo
  uid?: number
}

const readClasses = async (flag: number) => (await policyService.GetApplyTags({ ApplyTagFlags: [flag] }))?.Policy ?? []

const model = app.model({
  namespace: 'policymatching',
  state: {} as State,
  effects: {
    async initPage(_, fx) {
      fx.put({ type: 'getSelecType' })
      fx.put({ type: 'GetTagApplyInfos' })
      const [ApplyTags, PersonApplyTags] = await Promise.all([readClasses(1), readClasses(2)])
      fx.input({ ApplyTags, PersonApplyTags })
    },
    async GetTagApplyInfos(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const id = fx.select('user')?.ID
      if (!id) return
      fx.input({ GetTagApplyInfos: (await policyService.GetTagApplyInfos({ name: 'SYSAccount', id })) ?? [], uid: id })
    },
    /** The stored identity; who has none yet and belongs to a company of the park looks on its behalf. */
    async getSelecType(_, fx) {
      if (isAnonymous()) return
      const [profile, member] = await Promise.all([authorizationUserProfileService.getHeadImage(), ownMember(fx)])
      const { CompanyID: company, CompanyName: CustomerName } = validCertifies(member)[0] ?? {}
      const usual = company ? Identity.Company : Identity.Person
      const stored = Number.parseInt(profile?.PolicyUserType ?? '', 10)
      fx.input({ selectedType: stored || usual, hasCompanyCertify: Boolean(company), parmcompany: { CustomerName } })
      const parmcompany = company && (await companyCompanyIndexService.getCompanyInfo(company))
      if (parmcompany) fx.input({ parmcompany })
    },
    /** Saves identity and tags, then goes back to where the policies are shown. */
    async save(_, fx) {
      const { uid, selectedType = Identity.Person, GetTagApplyInfos = [] } = fx.state
      if (!uid) return
      const setting = { AppID: 0, Name: 'PolicyUserType', Value: String(selectedType), UserID: uid }
      const tags = { ID: uid, TableName: 'SYSAccount', ApplyTags: savedTags(GetTagApplyInfos) } as const
      await Promise.all([authorizationUserProfileService.postUserProfile(setting), policyService.UserSetTag(uid, tags)])
      await new Promise(resolve => setTimeout(resolve, PAUSE))
      fx.goBack()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    policymatching: typeof model
  }
}
