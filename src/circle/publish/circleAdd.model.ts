import { app, Refusal } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { interactiveTopicService, type Topic } from '@/services/interactive'
import { companyNames } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import '@/session/user.model'
import { isMember, readMembers } from '../circles/circleDetail.model'

interface NewPost {
  content: string
  /** Where the post goes: null is no circle, and nothing means that it isn't known yet. */
  circle?: Circle | null
  circleOpen: boolean
  isEdit: boolean
}

/** Somebody writes a post. */
const model = app.model({
  namespace: 'circleAdd',
  state: { content: '', circleOpen: false, isEdit: false } as NewPost,
  effects: {
    /** Chooses the circle that the form was opened from, else the first that the person has joined. */
    async getCircleData({ id }: { id?: string }, fx) {
      let circle: Circle | null | undefined
      if (id) {
        const [opened, members] = await Promise.all([
          circleService.get(id),
          readMembers(id),
          fx.put({ type: 'user/getCurrentUser' }),
        ])
        circle = isMember(opened, members, fx.select('user')?.ID) ? opened : null
      } else {
        const query = { ParkID: currentPark().ParkID, PageIndex: 1, PageSize: 1, IsValid: true, IsCircleMember: true }
        ;[circle = null] = (await circleService.getPaged(query)).Items || []
      }
      // The person may have chosen one meanwhile.
      if (fx.state.circle === undefined) fx.input({ circle })
    },

    async submitTopic({ id, callback }: { id?: string; callback: (id: number) => void }, fx) {
      const { content } = fx.state
      const [member] = await Promise.all([
        ownMember(fx),
        // A quick writer is done before the circle is known.
        fx.state.circle === undefined && fx.put({ type: 'getCircleData', id }),
      ])
      const { circle } = fx.state
      const saved = await interactiveTopicService.post({
        BindTableName: 'STDCircle',
        BindTableID: circle?.ID,
        BindTableValue: circle?.CircleName,
        Title: '',
        ContentHTML: content.replaceAll('\n', '<br>'),
        ParkID: currentPark().ParkID,
        Source: 'APP',
        CompanyName: companyNames(member),
        Inputer: fx.select('user')?.NickName,
      })
      if (!saved) throw new Refusal('提交失败，请稍后重试')
      fx.put({ type: id ? 'circleDetail/input' : 'Newesttopicdetails/input', data: { hasNewPost: true } })
      callback((saved as Topic).ID)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    circleAdd: typeof model
  }
}
