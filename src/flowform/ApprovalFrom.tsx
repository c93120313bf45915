import { Skeleton } from 'antd-mobile'
import type { AttachFile } from 'components/attach'
import { previewPath } from 'components/preview/previewPath'
import { browser, download, template, toast, ViewComponent } from 'corekit'
import type { FlowForm } from 'services/flowForm'
import './approval-from.css'
import ApprovalFormSelectds from './ApprovalFormSelectds'
import ApprovalFormSubmit, { type RouteOwner } from './ApprovalFormSubmit'
import './approvalFrom.model'
import { FieldHostContext, type FieldHost } from './fields/host'
import { FormSections } from './fields/FormSections'
import { FormDrawer } from './FormDrawer'
import { FormSelection } from './FormSelection'
import { QUESTIONNAIRE } from './loadEffects'
import { flowFormOf } from './record/submission'
import { firstFailure } from './record/validation'

export interface ApprovalFromProps extends RouteOwner {
  /** The flow that a new application goes through; the form stands ready while that isn't known yet. */
  flowID: number | undefined
}

/** Lets a person fill in a form that the server has defined. It stands within the page of whoever needs the form. */
export class ApprovalFromPage extends ViewComponent.Base<'orvaneapprovalFrom', never, ApprovalFromProps> {
  private body: HTMLElement | null = null
  private host: FieldHost | undefined

  override componentDidMount() {
    this.load()
  }

  private load() {
    const { flowID: FlowID } = this.props
    if (FlowID) this.dispatch({ type: 'getWorkFlowForm', data: { FlowID } })
  }

  override componentDidUpdate({ state, flowID }: this['props']) {
    if (flowID !== this.props.flowID) this.load()
    const { record } = this.props.state
    const isNew = record !== undefined && state.record === undefined
    // Files that come with the form have a binding of their own.
    if (isNew && record.controls.some(({ ControlType }) => ControlType === 'MainFileControl')) this.loadAttach()
  }

  // ---- For the page around it

  /** Whether leaving would lose something. */
  get isEdit(): boolean {
    return this.props.state.isEdit === true
  }

  /** Binds the files of all fields to the state of the form, once that has been saved. */
  fromSubmitSaveAttach(stateID: number): Promise<void> {
    return this.saveAttach(stateID)
  }

  /** The form as it goes to the server, or nothing when something in it is missing: then the person is told what. */
  submit(): FlowForm | undefined {
    const { record } = this.props.state
    if (!record) return undefined
    if (this.attachIsInProgress()) {
      toast.fail('图片正在上传中')
      return undefined
    }
    const failure = firstFailure(record)
    if (!failure) return this.submitWithoutCheck()
    if (failure.message) toast.fail(failure.message, 1)
    const field = this.body?.querySelector(`[data-code="${CSS.escape(failure.code)}"]`)
    field?.scrollIntoView({ behavior: 'smooth', block: 'center' })
    return undefined
  }

  submitWithoutCheck(): FlowForm | undefined {
    const { form, record } = this.props.state
    return form && record && flowFormOf(form, record)
  }

  // ---- What it draws

  protected override hasContent(): boolean {
    return this.props.state.record !== undefined
  }

  private openFile({ url, name, ID }: AttachFile) {
    if (browser.versions.android) this.goTo(previewPath({ url, name, ID }))
    else download(url)
  }

  /** Made once for a form, since every field is drawn anew when it changes. */
  private hostOf(displayMode: number | undefined): FieldHost {
    return (this.host ??= {
      act: action => void this.dispatch(action),
      isQuestionnaire: displayMode === QUESTIONNAIRE,
      openFile: file => this.openFile(file),
    })
  }

  override renderBody() {
    const { form, record, drawer, selecting } = this.props.state
    if (!form || !record) return this.renderFailure() ?? <FormPlaceholder />
    const { triggerCodes, hidTriggerCodes, autoTriggerCodes, autoOperation, operationComplete } = this.props
    return (
      <FieldHostContext value={this.hostOf(form.Flow.DisplayMode)}>
        <div className="approval-from" ref={body => void (this.body = body)}>
          <div>
            <FormSections record={record} />
          </div>
          <div className="approval-from-foot">
            {this.renderEmbeddedView(ApprovalFormSubmit, {
              stateData: form,
              triggerCodes,
              hidTriggerCodes,
              autoTriggerCodes,
              autoOperation,
              operationComplete,
              getFormData: isUnchecked => (isUnchecked ? this.submitWithoutCheck() : this.submit()),
            })}
          </div>
        </div>
        <FormDrawer record={record} drawer={drawer} onClose={() => this.input({ drawer: undefined })} />
        <FormSelection
          record={record}
          code={selecting}
          onClose={() => this.input({ selecting: undefined })}
          render={selection => this.renderEmbeddedView(ApprovalFormSelectds, { ...selection, ownState: true })}
        />
      </FieldHostContext>
    )
  }
}

const FormPlaceholder = () => (
  <div className="card approval-from-wait">
    <Skeleton.Title animated />
    <Skeleton.Paragraph animated lineCount={8} />
  </div>
)

export default template(ApprovalFromPage, 'orvaneapprovalFrom')
