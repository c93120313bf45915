import { app } from '@/corekit'
import type { TableBinding } from '@/services/file'
import { interactiveTopicService } from '@/services/interactive'
import { tagService, type Tag } from '@/services/tag'
import { currentPark } from '@/session/park'

export interface Evaluation {
  /** Stars, 1 to 5. */
  satisfaction: number
  /** All tags that an evaluation of this kind can carry. */
  evaluateTags?: Tag[]
  content?: string
  /** In the order in which they were chosen. */
  selectTags?: Tag[]
  IsAnonymous?: boolean
}

interface EvaluateAction extends TableBinding {
  /** Title of the evaluated record. */
  BindTableValue: string
  /** How the author is called; masked when the evaluation is anonymous. */
  Inputer: string
  callback: (message: string) => void
}

/** The chosen tags stand in front of the text, and once more by themselves. */
export function evaluationTexts({ content = '', selectTags = [] }: Evaluation) {
  const Remarks = selectTags.map(({ TagName }) => TagName).join(',')
  return { Title: (Remarks && `${Remarks}<br/>`) + content, Remarks }
}

/** The form in which somebody evaluates a service. */
const model = app.model({
  namespace: 'evaluate',
  state: { satisfaction: 5 } as Evaluation,
  effects: {
    /** `data`: the class of the tags that are offered. */
    async initPage({ data }: { data?: string }, fx) {
      fx.put({ type: 'user/getCurrentUser' })
      if (data) fx.input({ evaluateTags: await tagService.getTagByTagClass(data) })
    },
    async evaluateAction({ BindTableName, BindTableID, BindTableValue, Inputer, callback }: EvaluateAction, fx) {
      const evaluation = fx.state
      await fx.put({ type: 'user/getCurrentUser' })
      const isSaved = await interactiveTopicService.post({
        ...{ BindTableName, BindTableID, BindTableValue, Inputer },
        ...evaluationTexts(evaluation),
        IsEvaluate: true,
        RateScore: evaluation.satisfaction,
        IsAnonymous: evaluation.IsAnonymous,
        InputerID: fx.select('user')?.ID,
        ParkID: currentPark().ParkID,
        Source: 'APP',
      })
      if (isSaved) callback('评价成功')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    evaluate: typeof model
  }
}
