/*
 * Draws a questionnaire either to fill in or to read, depending on whether actions are passed.
 * SurveyFields goes through the questions in their given order, and field() picks the rows by
 * question type. The rows take their values from the question and report each change through the
 * actions. No answer is kept here, so a change shows only once the caller passes a paper that
 * contains it.
 */
import { Collapse, List } from 'antd-mobile'
import type { ReactNode } from 'react'
import { CheckRow, InputRow, PlainText, RadioRow, TextAreaRow } from '@/corekit'
import { QuestionType, type SurveyOption, type SurveyPaper, type SurveyQuestion } from '@/services/survey'
import { isAsked, isDescription, isTicked } from './answers'
import './survey-fields.css'

/** What the person does; without it the questionnaire is to be read. */
interface SurveyActions {
  /**
   * For single choice. Like tick, it only names the option that was touched; what becomes of the
   * others is up to the caller.
   */
  choose: (question: SurveyQuestion, option: SurveyOption) => void
  tick: (question: SurveyQuestion, option: SurveyOption) => void
  write: (question: SurveyQuestion, text: string) => void
}

interface FieldProps {
  question: SurveyQuestion
  actions?: SurveyActions
}

const ROWS = 3

function Options({ question, actions }: FieldProps) {
  // Both radio and radioSelect end up with single choice; only the checked type allows several.
  const Choice = question.QuestionType === QuestionType.checked ? MultipleChoice : SingleChoice
  return question.Options?.map(option => (
    <Choice key={option.ID} question={question} option={option} actions={actions} />
  ))
}

type ChoiceProps = FieldProps & { option: SurveyOption }

const SingleChoice = ({ question, option, actions }: ChoiceProps) => (
  <RadioRow
    label={option.OptionText}
    checked={isTicked(question, option)}
    disabled={!actions}
    onChoose={() => actions?.choose(question, option)}
  />
)

const MultipleChoice = ({ question, option, actions }: ChoiceProps) => (
  <CheckRow
    isSquare
    label={option.OptionText}
    checked={isTicked(question, option)}
    disabled={!actions}
    onChange={() => actions?.tick(question, option)}
  />
)

function Text({ question, actions }: FieldProps) {
  // A written answer is the content of the first entry; further entries would not show.
  const props = {
    value: question.QuestionAnswers?.[0]?.Content,
    disabled: !actions,
    onChange: (text: string) => actions?.write(question, text),
  }
  // Only the text type gets the single line; all other types that reach this point get the larger
  // field.
  return question.QuestionType === QuestionType.text ? (
    <InputRow {...props} placeholder={actions && '请输入'} />
  ) : (
    <TextAreaRow {...props} rows={ROWS} grows />
  )
}

/** Answered, it shows what was sent in its place. */
function Description({ question, actions }: FieldProps) {
  // The actions decide, not whether there is an answer: when reading a paper without one, the text
  // is undefined and the title does not step in.
  const text = actions ? question.Question.QuestionTitle : question.QuestionAnswers?.[0]?.Content
  return (
    <List mode="card" header="问卷描述">
      <List.Item>
        <PlainText text={text} />
      </List.Item>
    </List>
  )
}

/** Long lists of options fold away. */
const Folding = ({ children }: { children: ReactNode }) => (
  <Collapse className="survey-fold" defaultActiveKey={['options']}>
    <Collapse.Panel key="options" title="请选择">
      {children}
    </Collapse.Panel>
  </Collapse>
)

function field(props: FieldProps) {
  switch (props.question.QuestionType) {
    case QuestionType.radio:
    case QuestionType.checked:
      return <Options {...props} />
    // The same options as for radio, only inside the fold.
    case QuestionType.radioSelect:
      return (
        <Folding>
          <Options {...props} />
        </Folding>
      )
    // Types without a case of their own also become a text field, so a new type of choice needs
    // its case above.
    default:
      return <Text {...props} />
  }
}

/** All that a questionnaire asks, to fill in or to read. Descriptions take no number. */
export function SurveyFields({ paper, actions }: { paper: SurveyPaper; actions?: SurveyActions }) {
  const questions = paper.Questions ?? []
  // Numbers come from the position in this list. For a description followed by two asked
  // questions, the headers begin with 1 and 2. The filter keeps the same objects, which is what
  // lets indexOf find them.
  const numbered = questions.filter(isAsked)
  return (
    <>
      <section className="card survey-head">
        <h2 className="detail-title">{paper.Survey?.SurveyName}</h2>
        <PlainText text={paper.Survey?.Description} />
      </section>
      {questions.map(question => {
        const { ID, QuestionTitle } = question.Question
        // A description gets its own card without a number; whatever else is not asked is left out
        // altogether.
        if (isDescription(question)) return <Description key={ID} question={question} actions={actions} />
        if (!isAsked(question)) return null
        return (
          <div key={ID} data-question={ID}>
            <List mode="card" header={`${numbered.indexOf(question) + 1}.${QuestionTitle ?? ''}`}>
              {field({ question, actions })}
            </List>
          </div>
        )
      })}
    </>
  )
}
