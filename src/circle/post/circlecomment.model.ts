import { agreed, contributionOf, setLike } from '@/components/comment'
import { app, type PagedResult } from '@/corekit'
import { FollowType, interactiveTopicPostService, type TopicPost } from '@/services/interactive'
import { companyNames } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import '@/session/user.model'

/** A post, and the circle that it was opened from. */
export interface PostRecord {
  topicID: string
  circleID: string | undefined
}

type Callback = (message: string) => void

const READABLE = { IsValid: true, IsUserDelete: false, ImageType: 'Image', ChildImageType: 'Image' }

/** The comments on a post, and the replies to the opened one. */
const model = app.model({
  namespace: 'circlecomment',
  state: {} as PagedResult<TopicPost> & {
    /** The opened comment alone, with the replies to it. */
    commentReplyList?: PagedResult<TopicPost>
  },
  effects: {
    async getAppCommentList({ circleID, topicID }: PostRecord, fx) {
      const query = { circleID, topicID, PageIndex: 1, PageSize: 9999, ...READABLE }
      await fx.page(async () => {
        const answer = (await interactiveTopicPostService.getPagedWithChild(query)) ?? {}
        // The lowest floor is the post itself.
        return { ...answer, Items: (answer.Items || []).filter(({ Floor }) => Floor !== 0) }
      })
    },
    async getCommentReplyList({ ID }: { ID: number }, fx) {
      const query = { ID, OrderBy: 'TopicPost.InputTime desc', PageSize: 999, ...READABLE }
      await fx.page(() => interactiveTopicPostService.getPagedWithChild(query), { key: 'commentReplyList' })
    },
    async submitReplyContent({ comment, text, callback, topicID }: ReplyFields, fx) {
      const member = await ownMember(fx)
      const currentUser = fx.select('user')
      const reply = {
        ...contributionOf(text),
        TopicID: Number(topicID),
        BindTableName: 'STDCircle',
        BindTableID: comment.ID,
        ReplyID: comment.ID,
        currentUser,
        ReplyPerson: currentUser?.NickName,
        CompanyName: companyNames(member),
      }
      await agreed(interactiveTopicPostService.postCommentReply(reply))
      callback('回复成功')
    },
    /** A comment or a reply. */
    async deleteOneComment({ data, callback }: { data: TopicPost; callback: Callback }) {
      await agreed(interactiveTopicPostService.deletListItem(data))
      callback('删除成功')
    },
    /** Likes a comment or reply, or takes the like back if there is one. */
    async likeComment({ ID, isLiked, callback }: { ID: number; isLiked: boolean; callback: () => unknown }) {
      await setLike(!isLiked, { BindTableName: 'STDTopicPost', BindTableID: ID }, FollowType.Like)
      callback()
    },
  },
})

interface ReplyFields {
  topicID: string
  comment: TopicPost
  text: string
  callback: Callback
}

declare module '@/corekit' {
  interface Models {
    circlecomment: typeof model
  }
}
