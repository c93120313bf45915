/*
 * Shows an evaluation form for the record in the route's parameters and sends it through the
 * `evaluate` model. Edits go into the model's state; `submit` checks the text, dispatches the
 * state's owner together with the record's table, id and title, and leaves once the model reports
 * a save. The way back depends on the address from which the page was opened.
 */
import { List } from 'antd-mobile'
import { Checkbox, Row, setEventWithLabel, template, TextAreaRow, toast, Validators, ViewComponent } from '@/corekit'
import { SubmitBar } from '../form'
import { TrackingEvents } from '../tracking'
import './evaluate.model'
import { nickNameHandle } from './evaluation'
import { EvaluationFields } from './EvaluationFields'

/**
 * Compared as a string, since route parameters are strings. Any other `type` counts as a work
 * order.
 */
const ORDER = '1'

/** Stars, tags and a text for a booked room or a finished work order. */
class EvaluatePage extends ViewComponent.Base<'evaluate', 'user'> {
  override headerContent = '评价'
  override needsSignIn = true

  override componentDidMount() {
    // Without tags the evaluation is stars and a text.
    this.dispatch({ type: 'initPage', data: 'RESOURCE/dingdpj', fail: () => undefined })
  }

  /**
   * Returns a list of complaints, empty when the form may be sent. The text is trimmed first, so
   * blanks count as nothing, and here tags can't stand in for it as they can in the dialog.
   */
  check() {
    return Validators.required(this.props.state.content?.trim(), '评论内容')
  }

  submit() {
    const wrong = this.check()
    if (wrong.length) return toast.fail(wrong.join(), 1)
    const { orderId = '', type, title = '' } = this.props.match.params
    return this.dispatch({
      type: 'evaluateAction',
      BindTableName: type === ORDER ? 'KXResourceOrder' : 'KXWorkOrder',
      BindTableID: orderId,
      BindTableValue: title,
      Inputer: nickNameHandle(this.props.user, this.props.state.IsAnonymous),
      // Leaving waits for the save; without one the person stays on the form.
      callback: message => {
        toast.success(message, 1)
        this.leave()
      },
    })
  }

  /**
   * Only what stands before the first `/evaluate/` is tested: `/applyDetail/7/evaluate/7/2/order`
   * gives `/applyDetail/7`, which goes back two steps and counts as `apply`, while the title
   * `order` has no effect.
   */
  leave() {
    // The title of the record is part of the own address, and may hold any word.
    const [opener = ''] = this.props.match.url.split('/evaluate/')
    // From a detail the way leads on to its list.
    this.goBack(/Detail|ticket_gdgl/.test(opener) ? 2 : 1)
    // The two tests are independent and case counts; an opener with both words sets both events.
    if (opener.includes('apply')) setEventWithLabel(TrackingEvents.evaluationRepairOrder)
    if (opener.includes('order')) setEventWithLabel(TrackingEvents.evaluatePendingOrders)
  }

  override renderBody() {
    const { state } = this.props
    return (
      <>
        <List mode="card">
          <Row label={this.props.match.params.title} />
        </List>
        <List mode="card">
          <Row>
            <EvaluationFields label="满意度：" evaluation={state} onChange={data => this.input(data)} />
          </Row>
          <TextAreaRow
            rows={5}
            grows
            placeholder="写下您的评价吧"
            value={state.content}
            onChange={content => this.input({ content })}
          />
        </List>
        <div className="evaluate-anonymous">
          <Checkbox checked={state.IsAnonymous} onChange={IsAnonymous => this.input({ IsAnonymous })}>
            匿名评价
          </Checkbox>
        </div>
      </>
    )
  }

  override renderFooter() {
    return <SubmitBar submit={() => this.submit()} />
  }
}

export default template(EvaluatePage, 'evaluate', 'user')
