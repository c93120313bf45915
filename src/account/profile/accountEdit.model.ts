import { app } from '@/corekit'
import { authorizationService } from '@/services/authorization'
import { mobileApiAppLoyaltyService } from '@/services/mobileApi'
import { personalService } from '@/services/personal'
import { policyService } from '@/services/policy'
import { tagService } from '@/services/tag'
import { askAsPerson } from '@/session/stillWanted'
import '@/session/user.model'
import { PERSONAL_CLASSES, type Profile } from './fields'
import { recordOf, readSaved, saveProfile } from './saveProfile'

/** What people tell about themselves: their account, the personal record and the tags for the matching of policies. */
const accountEdit = app.model({
  namespace: 'accountEdit',
  state: {} as Profile,
  effects: {
    async initPage(_, fx) {
      fx.put({ type: 'user/getAvatar' })
      fx.put({ type: 'getApplyTags' })
      await fx.put({ type: 'getUserInfo' })
    },
    async getUserInfo(_, fx) {
      const readAccount = async () => {
        await fx.put({ type: 'user/getCurrentUser' })
        const { ID } = fx.select('user') ?? {}
        return ID && (await authorizationService.getEdit({ id: ID }))?.Account
      }
      const account = await readSaved(() => askAsPerson(readAccount))
      if (!account) return
      fx.input({ account })
      fx.put({ type: 'getOtherInfo', id: account.ID })
    },
    async getOtherInfo({ id }: { id: number }, fx) {
      const [personInfo, otherInfoDetail] = await readSaved(() =>
        Promise.all([personalService.getByQuery(recordOf(id)), policyService.GetUserPolicyTag(id)]),
      )
      fx.input({ personInfo: personInfo ?? {}, otherInfoDetail: otherInfoDetail ?? {} })
    },
    async getApplyTags(_, fx) {
      const [personInfoDic, { Policy = [] }] = await Promise.all([
        tagService.getTagMutiple({ tagClass: Object.values(PERSONAL_CLASSES).join(',') }),
        policyService.GetApplyTags({ ApplyTagFlags: [2] }),
      ])
      const otherInfoDic = Object.fromEntries(Policy.map(({ ClassCode, FitTags }) => [ClassCode, FitTags]))
      fx.input({ personInfoDic, otherInfoDic })
    },
    async saveData({ change, avatar, callback }: SaveFields, fx) {
      const save = saveProfile(() => ({ ...fx.state, ...change }), avatar)
      // Where only the answer was lost, the account is another one, too.
      const profile = await save.finally(() => fx.put({ type: 'user/cleanCurrentUser' }))
      rewardComplete(profile, fx.select('user')?.avatar)
      fx.put({ type: 'user/getCurrentUserFullInfo' })
      callback?.()
    },
  },
})

interface SaveFields {
  /** What a form has changed; all else is as the state has it. */
  change?: Profile
  avatar?: FormData
  callback?: () => void
}

/** Asks for the points of a complete profile, given once for the true name typed here. Nobody waits for them. */
function rewardComplete({ account, RealNameedit }: Profile, avatar: unknown) {
  if (!account?.Birthday || !account.Email || !RealNameedit || !avatar) return
  mobileApiAppLoyaltyService.getPerfectInformation({ percent: '80' }).catch(() => undefined)
}

declare module '@/corekit' {
  interface Models {
    accountEdit: typeof accountEdit
  }
}
