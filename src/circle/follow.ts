import type { Turn, Work } from '@/components/mark/useTurned'
import { TrackingEvents } from '@/components/tracking'
import { callModal, isAnonymous, setEventWithLabel, type Id } from '@/corekit'
import { FollowType, interactiveFollowService, type FollowRequest, type Topic } from '@/services/interactive'

interface FollowAction extends FollowRequest {
  /** With false, nothing was left to be done: it had happened elsewhere. */
  callback: (isDone: boolean) => unknown
}

/** Without what else the action carries. */
const requestOf = ({ BindTableName, BindTableID, BindTableValue, followType }: FollowAction): FollowRequest => ({
  BindTableName,
  BindTableID,
  BindTableValue,
  followType,
})

/** Following people and liking posts, for each model whose page offers them. */
export const followEffects = {
  async likeComment(action: FollowAction) {
    action.callback(await interactiveFollowService.follow(requestOf(action)))
  },
  /** Ends the follow of a person; its record stays. */
  async unFollowValid(action: FollowAction) {
    action.callback(await interactiveFollowService.UnFollowValid(requestOf(action)))
  },
  async cancelLikeComment(action: FollowAction) {
    action.callback(await interactiveFollowService.unFollow(requestOf(action)))
  },
}

/** A page whose model has these effects. */
export interface FollowPage {
  dispatch(action: { type: keyof typeof followEffects } & FollowAction): PromiseLike<void>
  goTo(path: string): void
  /** Shows what has changed; after a follow or its end also told which. */
  reload(isFollowed?: boolean): unknown
}

/** Likes a post, or takes the like back if there is one. */
export function likePost(page: FollowPage, { ID }: Topic, isLiked: boolean): Work {
  if (isAnonymous()) return page.goTo('login')
  return page.dispatch({
    type: isLiked ? 'cancelLikeComment' : 'likeComment',
    BindTableName: 'STDTopic',
    BindTableID: ID,
    followType: FollowType.Like,
    callback: isDone => {
      if (isDone && !isLiked) setEventWithLabel(TrackingEvents.parkCircleDynamicPraise)
      page.reload()
    },
  })
}

interface Person {
  ID: Id | undefined
  name: string | null | undefined
}

/** Follows a person, or ends it. */
function setFollow(page: FollowPage, { ID, name }: Person, isFollowed: boolean): Work {
  if (ID === undefined) return
  return page.dispatch({
    type: isFollowed ? 'likeComment' : 'unFollowValid',
    BindTableName: 'SYSAccount',
    BindTableID: ID,
    BindTableValue: name ?? undefined,
    followType: FollowType.Follow,
    callback: isDone => {
      const { parkCirclefollowUser, parkCircleCancelfollowUser } = TrackingEvents
      if (isDone) setEventWithLabel(isFollowed ? parkCirclefollowUser : parkCircleCancelfollowUser)
      page.reload(isFollowed)
    },
  })
}

/** What a tap on the button of a person does; ending a follow asks first, in its own way where the page has one. */
export function toggleFollow(
  page: FollowPage,
  { isFollowed, ...person }: Person & { isFollowed: boolean | undefined },
  turn: Turn = work => work,
  ask: (end: () => Work) => unknown = end => callModal('确认要取消关注吗?', () => void end()),
): Work {
  if (isAnonymous()) return page.goTo('login')
  if (!isFollowed) return turn(setFollow(page, person, true))
  ask(() => turn(setFollow(page, person, false)))
}
