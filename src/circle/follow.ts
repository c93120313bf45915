import { TrackingEvents } from '@/components/tracking'
import { callModal, isAnonymous, setEventWithLabel, type Id } from '@/corekit'
import { FollowType, interactiveFollowService, type FollowRequest, type Topic } from '@/services/interactive'

interface FollowAction extends FollowRequest {
  /** Once the server has done it. Its end is waited for, so that the next tap finds the new state. */
  callback: () => unknown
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
    if (await interactiveFollowService.follow(requestOf(action))) await action.callback()
  },
  /** Ends the follow of a person; its record stays. */
  async unFollowValid(action: FollowAction) {
    if (await interactiveFollowService.UnFollowValid(requestOf(action))) await action.callback()
  },
  async cancelLikeComment(action: FollowAction) {
    if (await interactiveFollowService.unFollow(requestOf(action))) await action.callback()
  },
}

/** A page whose model has these effects. */
export interface FollowPage {
  dispatch(action: { type: keyof typeof followEffects } & FollowAction): PromiseLike<void>
  goTo(path: string): void
  /** Shows what has changed; after a follow or its end also told which. */
  reload(isFollowed?: boolean): unknown
}

/** Likes a post or takes the like back. */
export function likePost(page: FollowPage, { ID, IsPraise }: Topic): PromiseLike<void> | void {
  if (isAnonymous()) return page.goTo('login')
  return page.dispatch({
    type: IsPraise ? 'cancelLikeComment' : 'likeComment',
    BindTableName: 'STDTopic',
    BindTableID: ID,
    followType: FollowType.Like,
    callback: () => {
      if (!IsPraise) setEventWithLabel(TrackingEvents.parkCircleDynamicPraise)
      return page.reload()
    },
  })
}

interface Person {
  ID: Id | undefined
  name: string | null | undefined
}

/** Follows a person, or ends it. */
function setFollow(page: FollowPage, { ID, name }: Person, isFollowed: boolean): PromiseLike<void> | void {
  if (ID === undefined) return
  return page.dispatch({
    type: isFollowed ? 'likeComment' : 'unFollowValid',
    BindTableName: 'SYSAccount',
    BindTableID: ID,
    BindTableValue: name ?? undefined,
    followType: FollowType.Follow,
    callback: () => {
      const { parkCirclefollowUser, parkCircleCancelfollowUser } = TrackingEvents
      setEventWithLabel(isFollowed ? parkCirclefollowUser : parkCircleCancelfollowUser)
      return page.reload(isFollowed)
    },
  })
}

/** What a tap on the button of a person does; ending a follow asks first, in its own way where the page has one. */
export function toggleFollow(
  page: FollowPage,
  { isFollowed, ...person }: Person & { isFollowed: boolean | undefined },
  ask: (end: () => void) => unknown = end => callModal('确认要取消关注吗?', end),
): PromiseLike<void> | void {
  if (isAnonymous()) return page.goTo('login')
  if (!isFollowed) return setFollow(page, person, true)
  ask(() => void setFollow(page, person, false))
}
