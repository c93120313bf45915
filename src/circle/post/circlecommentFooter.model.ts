/*
 * Holds the record of one post and sends new comments on it. The two effects don't depend on each
 * other: `submitCommentContent` takes the post and circle from its action, not from
 * `dianzanpinlun`, so it works before `getCircleTopic` has answered.
 */
import { agreed, contributionOf } from '@/components/comment'
import { app } from '@/corekit'
import { interactiveTopicPostService, interactiveTopicService, type Topic } from '@/services/interactive'
import { companyNames } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { followEffects } from '../follow'
import type { PostRecord } from './circlecomment.model'
import '@/session/user.model'

/** The counts of a post, and new comments on it. */
const model = app.model({
  namespace: 'circlecommentFooter',
  state: {} as { dianzanpinlun?: Topic },
  effects: {
    ...followEffects,
    async getCircleTopic({ topicID, circleID }: PostRecord, fx) {
      const { Items } = await interactiveTopicService.getPaged({
        TopicID: topicID,
        IsParkAccount: false,
        PageIndex: 1,
        PageSize: 10,
        BindTableName: 'STDCircle',
        BindTableID: circleID,
        IsValid: true,
      })
      // The query names a single post, so the first item is enough. An empty or absent list gives
      // undefined, not an error.
      fx.input({ dianzanpinlun: (Items || [])[0] })
    },
    async submitCommentContent({ topicID, circleID, text, callback }: CommentFields, fx) {
      // Awaited first because `companyNames` needs the member to fill in the comment.
      const member = await ownMember(fx)
      const comment = {
        ...contributionOf(text),
        Inputer: fx.select('user')?.NickName || null,
        IsEvaluate: false,
        BindTableName: 'STDCircle',
        BindTableID: circleID,
        TopicID: Number(topicID),
        CompanyName: companyNames(member),
      }
      // If this rejects, `callback` isn't reached, so the caller hears of success only.
      await agreed(interactiveTopicPostService.post(comment))
      callback()
    },
  },
})

interface CommentFields extends PostRecord {
  text: string
  callback: () => void
}

declare module '@/corekit' {
  interface Models {
    circlecommentFooter: typeof model
  }
}
