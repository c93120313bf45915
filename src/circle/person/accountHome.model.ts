/*
 * Holds what the home of a member shows above its lists: the account, the counts, and whether the
 * signed-in person follows them. `initPage` starts all three requests, and each effect writes its
 * own field, so they may finish in any order. A field that is still undefined means not known yet,
 * and the page relies on that.
 */
import { readIfThere } from '@/components/readIfThere'
import { app, isAnonymous } from '@/corekit'
import { circleService, type RelevantNumbers } from '@/services/circle'
import { FollowType, interactiveFollowService } from '@/services/interactive'
import { memberService, type UserInfo } from '@/services/member'
import { currentPark } from '@/session/park'
import { followEffects } from '../follow'
import '@/session/user.model'

interface AccountHome {
  /** Null if they are no member any more. */
  account?: UserInfo | null
  /** What the person has, above the tabs. */
  releventNum?: RelevantNumbers
  /** Whether the signed-in person follows them. */
  isFollow?: boolean
}

/** So many followers are searched for the signed-in person. */
const ALL_FOLLOWERS = 9999

/** The home of a member. */
const model = app.model({
  namespace: 'accountHome',
  state: {} as AccountHome,
  effects: {
    ...followEffects,
    async initPage({ userID }: { userID: string }, fx) {
      // The counts and the follow state are not awaited; `initPage` is done as soon as the account
      // has been read.
      fx.put({ type: 'getReleventNum', userID })
      fx.put({ type: 'getUserFollow', userID })
      await fx.put({ type: 'getUserInfo', userID })
    },
    async getUserInfo({ userID }: { userID: string }, fx) {
      // An empty answer becomes an empty object, so that it is not mistaken for a member who is
      // gone (null) or an account still awaited (undefined).
      const info = memberService.GetUserInfo({ UserID: Number(userID) })
      fx.input({ account: await readIfThere(info.then(account => account ?? {})) })
    },
    async getReleventNum({ userID }: { userID: string }, fx) {
      const { ParkID } = currentPark()
      const query = { InputerID: userID, IsFollowValid: true, IsFanValid: true, ParkID }
      fx.input({ releventNum: await circleService.GetReleventNum(query) })
    },
    async getUserFollow({ userID }: { userID: string }, fx) {
      if (isAnonymous()) return fx.input({ isFollow: false })
      // The follow is searched by the signed-in person's ID, so that must be there first.
      if (!fx.select('user')?.ID) await fx.put({ type: 'user/getCurrentUser' })
      const InputerID = fx.select('user')?.ID
      // Nobody follows themselves: `isFollow` stays undefined in one's own home, and no button is
      // drawn.
      if (InputerID === Number(userID)) return
      const { Items } = await interactiveFollowService.GetPaged({
        FollowType: FollowType.Follow,
        BindTableName: 'SYSAccount',
        BindTableID: userID,
        InputerID,
        PageSize: ALL_FOLLOWERS,
      })
      // Several entries may belong to the person, and the last one counts: with `IsValid` false
      // and then true they follow, the other way round they do not. No entry at all gives false.
      const own = (Items || []).filter(follow => follow.InputerID === InputerID).at(-1)
      fx.input({ isFollow: own?.IsValid === true })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    accountHome: typeof model
  }
}
