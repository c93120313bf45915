import { TrackingEvents } from 'components/tracking'
import { callModal, isAnonymous, setEventWithLabel, shake, type Id } from 'corekit'
import { FollowType, interactiveFollowService, type FollowRequest, type Topic } from 'services/interactive'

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
  /** Shows what has changed. */
  reload(): unknown
}

/** Likes a post or takes the like back. */
export function likePost(page: FollowPage, { ID, IsPraise }: Topic): PromiseLike<void> | void {
  shake()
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
  isFollowed: boolean | undefined
}

/** Follows a person, or asks whether to end it. */
export function toggleFollow(page: FollowPage, { ID, name, isFollowed }: Person): PromiseLike<void> | void {
  if (isAnonymous()) return page.goTo('login')
  if (ID === undefined) return
  const send = (type: 'likeComment' | 'unFollowValid') =>
    page.dispatch({
      type,
      BindTableName: 'SYSAccount',
      BindTableID: ID,
      BindTableValue: name ?? undefined,
      followType: FollowType.Follow,
      callback: () => {
        setEventWithLabel(
          type === 'likeComment' ? TrackingEvents.parkCirclefollowUser : TrackingEvents.parkCircleCancelfollowUser,
        )
        return page.reload()
      },
    })
  if (!isFollowed) return send('likeComment')
  callModal('确认要取消关注吗?', () => void send('unFollowValid'))
}
