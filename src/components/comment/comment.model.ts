import { app, isAuth, ServiceError, type PagedResult, type PageRequest } from '@/corekit'
import type { TableBinding } from '@/services/file'
import {
  FollowType,
  interactiveFollowService,
  interactiveTopicPostService,
  interactiveTopicService,
  type Topic,
  type TopicPost,
} from '@/services/interactive'
import { currentPark } from '@/session/park'
import { agreed, setLike } from './contribution'

type Callback = (message: string) => void

interface LikeAction extends TableBinding {
  followType: FollowType
  /** With false, nothing was left to be done: it had happened elsewhere. */
  callback: (isDone: boolean) => unknown
}

/** All comments of a record are one page of the list. */
export const commentQuery = ({ BindTableName, BindTableID }: TableBinding) => ({
  BindTableName,
  BindTableID,
  PageIndex: 1,
  PageSize: 9999,
})

/** How many comments people see; nothing before the first answer. */
export const commentCount = (Items: PagedResult<Topic>['Items'] | undefined) =>
  Items === undefined ? undefined : (Items || []).filter(({ IsValid }) => IsValid).length

/** The comments that people see. The server sends replies newest first; they are read from the oldest on. */
const inOrder = (answer: PagedResult<Topic>): PagedResult<Topic> => ({
  ...answer,
  Items: (answer.Items || [])
    .filter(({ IsValid }) => IsValid)
    .map(topic => ({ ...topic, TopicPosts: topic.TopicPosts && [...topic.TopicPosts].reverse() })),
})

/** The comments of the record that a page shows, the replies to the opened one, and the likes of the record itself. */
const model = app.model({
  namespace: 'comment',
  state: {} as PagedResult<Topic> & {
    commentReplyList?: PagedResult<TopicPost>
    /** The latest comments could not be read; the list then offers another try. */
    failure?: string
    /** How many like the record. */
    dianzancount?: number
    /** Whether the signed-in person likes the record. */
    isFollow?: boolean
  },
  effects: {
    async initPage({ data }: { data: PageRequest }, fx) {
      fx.put({ type: 'user/getCurrentUser' })
      await fx.put({ type: 'getAppCommentList', data })
    },
    async getAppCommentList({ data }: { data: PageRequest }, fx) {
      try {
        await fx.page(async () => inOrder(await interactiveTopicService.getAPPCommentListPaged(data)))
        if (fx.state.failure) fx.input({ failure: undefined })
      } catch (error) {
        if (error instanceof ServiceError) fx.input({ failure: error.errmsg })
        throw error
      }
    },
    async getCommentReplyList({ data }: { data: PageRequest }, fx) {
      await fx.page(() => interactiveTopicPostService.getCommentReplyListPaged(data), { key: 'commentReplyList' })
    },

    async submitCommentContent({ data, callback }: { data: Partial<Topic>; callback: Callback }, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const Inputer = fx.select('user')?.NickName || null
      await agreed(interactiveTopicService.postComment({ Inputer, IsEvaluate: false, ...data }))
      callback('评论成功')
    },
    async submitReplyContent({ data, callback }: { data: Partial<TopicPost>; callback: Callback }, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const Inputer = fx.select('user')?.NickName || null
      await agreed(interactiveTopicPostService.postCommentReply({ Inputer, ...data }))
      callback('回复成功')
    },
    async deleteOneComment({ data, callback }: { data: Topic; callback: Callback }) {
      await agreed(interactiveTopicService.deletListItem(data))
      callback('删除成功')
    },
    async deleteOneCommentReply({ data, callback }: { data: TopicPost; callback: Callback }) {
      await agreed(interactiveTopicPostService.deletListItem(data))
      callback('删除成功')
    },

    async likeComment({ followType, callback, ...record }: LikeAction) {
      callback(await setLike(true, record, followType))
    },
    async cancelLikeComment({ followType, callback, ...record }: LikeAction) {
      callback(await setLike(false, record, followType))
    },
    /** The likes of the record itself. */
    async getLikes({ BindTableName, BindTableID }: TableBinding, fx) {
      const record = { BindTableName, BindTableID }
      const followType = FollowType.LikeArticle
      const [isFollow, dianzancount] = await Promise.all([
        isAuth() && interactiveFollowService.isFollow({ ...record, FollowType: followType }),
        interactiveFollowService.GetFollowCount({ ParkID: currentPark().ParkID, ...record, followType }),
      ])
      fx.input({ isFollow, dianzancount })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    comment: typeof model
  }
}
