/*
 * Collects stars, tags and a text for the record that the props name, and sends them through the
 * `evaluate` model. Mounting asks for the tags of the given class, each change of a field goes
 * into the model's state by way of `input`, and `submit` reads it back from there. The dialog
 * holds no open flag: `cancel` and `success` only tell the embedder, which has to take it away.
 */
import { TextArea } from 'antd-mobile'
import { Button, DialogWindow, template, toast, ViewComponent } from '@/corekit'
import type { TableBinding } from '@/services/file'
import './evaluate.model'
import { nickNameHandle } from './evaluation'
import { EvaluationFields } from './EvaluationFields'

interface EvaluateModalProps {
  title?: string
  /** Class of the offered tags. */
  evaluateTagClassCode: string
  bindTableName: TableBinding['BindTableName']
  bindTableID: TableBinding['BindTableID']
  /** Title of the evaluated record. */
  bindTableValue: string
  cancel: () => void
  success: () => void
}

/** The evaluation as a dialog, open as long as it is embedded: `renderEmbeddedView(EvaluateModalPage, { … })`. */
class EvaluateModalPage extends ViewComponent.Base<'evaluate', 'user', EvaluateModalProps> {
  override componentDidMount() {
    this.dispatch({ type: 'initPage', data: this.props.evaluateTagClassCode, fail: () => undefined })
  }

  /**
   * The draft lives in the `evaluate` model, which the evaluation page uses too, so it doesn't
   * vanish with the component; the model has to be told.
   */
  override componentWillUnmount() {
    this.dispatch({ type: 'init' })
  }

  submit() {
    const { state, user, bindTableName, bindTableID, bindTableValue } = this.props
    // Stars don't count as input, because they start at 5. One tag without a text passes; a text
    // of blanks without a tag is refused.
    if (!state.content?.trim() && !state.selectTags?.length) return toast.info('请评价标签或填写评论!')
    return this.dispatch({
      type: 'evaluateAction',
      BindTableName: bindTableName,
      BindTableID: bindTableID,
      BindTableValue: bindTableValue,
      Inputer: nickNameHandle(user),
      // The model calls this only after a successful save, so otherwise `success` isn't reported.
      callback: message => {
        toast.success(message, 1)
        this.props.success()
      },
    })
  }

  override renderBody() {
    const { state, title = '评价', cancel } = this.props
    return (
      <DialogWindow
        open
        maskClosable={false}
        title={title}
        onClose={cancel}
        footer={
          <>
            <Button onClick={cancel}>取消</Button>
            <Button color="primary" onClick={() => this.submit()}>
              确定
            </Button>
          </>
        }
      >
        <div className="evaluate-dialog">
          <p>请对我们的服务做出评价</p>
          <EvaluationFields evaluation={state} onChange={data => this.input(data)} />
          <TextArea
            autoSize={{ minRows: 3 }}
            placeholder="填写更多评价"
            value={state.content ?? ''}
            onChange={content => this.input({ content })}
          />
        </div>
      </DialogWindow>
    )
  }
}

export default template(EvaluateModalPage, 'evaluate', 'user')
