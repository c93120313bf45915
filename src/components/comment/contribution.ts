import { Refusal } from '@/corekit'
import type { TableBinding } from '@/services/file'
import { interactiveFollowService, type FollowRequest, type FollowType } from '@/services/interactive'
import { currentPark } from '@/session/park'
import { textExcerpt } from './textExcerpt'

/** So long a comment or reply may be. */
export const MOST_CHARACTERS = 300
const TITLE_LENGTH = 50

/** What every comment, post and reply is sent with. */
export const contributionOf = (text: string) => ({
  Title: textExcerpt(text, TITLE_LENGTH),
  ContentHTML: text,
  ParkID: currentPark().ParkID,
  Source: 'APP',
})

/** Waits for a write that the server may decline with an answer that isn't true. */
export async function agreed(write: Promise<unknown>): Promise<void> {
  if (!(await write)) throw new Refusal('操作失败，请稍后重试')
}

/** Likes a record or takes the like back; true when the server has done it. */
export function setLike(isLiked: boolean, { BindTableName, BindTableID }: TableBinding, followType: FollowType) {
  const query: FollowRequest = { ParkID: currentPark().ParkID, BindTableName, BindTableID, followType }
  return isLiked ? interactiveFollowService.follow(query) : interactiveFollowService.unFollow(query)
}
