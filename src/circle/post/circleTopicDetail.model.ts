/*
 * Reads one post, shares it and sends a report of it, all through one state. `initPage` leads to
 * `getfirstTopicComment`, which fills `firstTopicComment`; sharing and reporting then take the
 * post from there. The reason comes from `content`, which the report form writes.
 */
import { readIfThere } from '@/components/readIfThere'
import { shareDescription } from '@/components/share/shareContent'
import { shareRecord } from '@/components/share/shareRecord'
import { app, Refusal } from '@/corekit'
import { interactiveTipoffService, interactiveTopicService, type Topic } from '@/services/interactive'
import { currentPark } from '@/session/park'
import { followEffects } from '../follow'
import '@/session/user.model'

interface OpenedPost {
  /** null: it has been deleted. */
  firstTopicComment?: Topic | null
  /** Why somebody reports it. */
  content: string
  isEdit: boolean
}

/** The channel that reports come from: the app. */
const SOURCE = 2

/** What a share says of a post. */
export const sharedText = (post: Topic | null | undefined) => post?.ContentHTML || '话题分享'

/** One post, and the report of it. */
const model = app.model({
  namespace: 'circleTopicDetail',
  state: { content: '', isEdit: false } as OpenedPost,
  effects: {
    ...followEffects,
    async initPage({ topicID }: { topicID: string }, fx) {
      // Not awaited, so reading the post doesn't wait for the person's data.
      fx.put({ type: 'user/getCurrentUser' })
      await fx.put({ type: 'getfirstTopicComment', topicID })
    },
    async getfirstTopicComment({ topicID }: { topicID: string }, fx) {
      const post = await readIfThere(interactiveTopicService.get(topicID))
      // Only an `IsValid` of exactly false becomes null; a post that lacks the flag is kept.
      fx.input({ firstTopicComment: post?.IsValid === false ? null : post })
    },

    async startShareATopicDetail(_, fx) {
      const { firstTopicComment: post } = fx.state
      const markup = sharedText(post)
      // `Number(undefined)` is NaN, which `||` turns into undefined, as it does 0, so a post
      // without a usable id is shared without `bindTableID`. `markup` falls back to a fixed text
      // when the post is absent or has no content.
      await shareRecord({
        bindTableName: 'STDCircle',
        bindTableID: Number(post?.BindTableID) || undefined,
        title: shareDescription(markup),
        markup,
        picture: post?.ImgUrls?.[0],
        ViewName: '话题分享',
        ViewCode: 'Circle_Share',
        isRewarded: false,
      })
    },

    async submitTopicReport({ topicID, callback }: { topicID: string; callback: (id: number) => void }, fx) {
      const { content } = fx.state
      // The report may be sent before the post has been read, so it is fetched here. The effect
      // returns nothing and writes to the state, which is why `firstTopicComment` is read again
      // after the wait.
      if (!fx.state.firstTopicComment) await fx.put({ type: 'getfirstTopicComment', topicID })
      const { firstTopicComment: post } = fx.state
      if (!post) throw new Refusal('这条动态已被删除')
      const id = await interactiveTipoffService.submitTopicReport({
        BindTableName: 'STDTopic',
        BindTableID: post.ID,
        BindTableValue: post.ContentHTML,
        ParkID: currentPark().ParkID,
        Source: SOURCE,
        ReasonValue: content,
        ReasonName: '举报原因',
        Remarks: '举报描述',
      })
      // An answer without an id counts as a failure, so `callback` runs only for a report that got
      // one.
      if (!id) throw new Refusal('提交失败，请稍后重试')
      callback(Number(id))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    circleTopicDetail: typeof model
  }
}
