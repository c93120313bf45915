/*
 * Feeds the two lists of people from one service call. Each model's `getUserFollow` supplies just
 * the filter that says which side of the follow the member is on; `loadPeople` adds the rest and
 * stores the page.
 */
import { app, sizeOfPages, type Fx, type PagedResult, type PageRequest } from '@/corekit'
import { circleTopicService, type FollowedPerson } from '@/services/circle'
import { FollowType } from '@/services/interactive'
import { ownID } from '@/session/ownID'
import { currentPark } from '@/session/park'
import { followEffects } from '../follow'

interface ListFields {
  /** Whose list it is. */
  userID: string
  pageIndex: number
  pages?: number
}

type People = PagedResult<FollowedPerson>

/**
 * `filter` is spread last, so its fields win over the common ones. `pages` goes both into the page
 * size and to `fx.page`, and the two have to agree.
 */
function loadPeople(fx: Fx<People>, { pageIndex, pages }: ListFields, filter: PageRequest) {
  const query = {
    BindTableName: 'SYSAccount',
    followType: FollowType.Follow,
    pageIndex,
    PageSize: sizeOfPages(pages),
    parkID: currentPark().ParkID,
    ...filter,
  }
  return fx.page(() => circleTopicService.GetFollow(query), { pages })
}

/** Whom a member follows. In their own list those whom they no longer follow stay until they are removed. */
const myFollow = app.model({
  namespace: 'myFollow',
  state: {} as People,
  effects: {
    ...followEffects,
    async getUserFollow(fields: ListFields, fx) {
      // The ID from the address is text, so the own ID is made text too. For person 7, '7' asks
      // for entries not deleted, ended follows included; '8' asks for valid ones only.
      const isOwn = String(ownID()) === fields.userID
      const filter = isOwn ? { IsUserDelete: false } : { IsValid: true }
      await loadPeople(fx, fields, { InputerID: fields.userID, ...filter })
    },
  },
})

/** Who follows a member. */
const myFans = app.model({
  namespace: 'myFans',
  state: {} as People,
  effects: {
    ...followEffects,
    async getUserFollow(fields: ListFields, fx) {
      // Here the member is the one followed, so their ID goes into `BindTableID` where `myFollow`
      // uses `InputerID`.
      await loadPeople(fx, fields, { BindTableID: fields.userID, IsValid: true })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myFollow: typeof myFollow
    myFans: typeof myFans
  }
}
