import { Skeleton } from 'antd-mobile'
import { template, toast, ViewComponent, type Id } from '@/corekit'
import type { FlowForm } from '@/services/flowForm'
import { MOVED, type StateVM } from '@/services/stateFlow'
import './approval-from.css'
import ApprovalFormSelectds from './ApprovalFormSelectds'
import ApprovalFormSubmit, { type RouteOwner } from './ApprovalFormSubmit'
import './approvalFrom.model'
import { FormSections } from './fields/FormSections'
import { FieldHostContext, type FieldHost } from './fields/host'
import { FormDrawer } from './FormDrawer'
import { FormSelection } from './FormSelection'
import { QUESTIONNAIRE } from './loadEffects'
import { openFile } from './openFile'
import type { Opening } from './record/saved'
import { flowFormOf } from './record/submission'
import { firstFailure } from './record/validation'
import { leadsOn } from './routeList'

export interface ApprovalFromProps extends RouteOwner, Opening {
  /** The flow that a new application goes through; the form stands ready while that isn't known yet. */
  flowID?: number
  /** A form that was saved, taken on from there. */
  stateID?: Id
  /** Who opens it has to do something with it: the server notes that. */
  isHandled?: boolean
  /** Whoever shows the form sends it. */
  isHideButton?: boolean
  onOpened?: (form: StateVM) => void
}

/** Lets a person fill in a form that the server has defined. It stands within the page of whoever needs the form. */
export class ApprovalFromPage extends ViewComponent.Base<'orvaneapprovalFrom', never, ApprovalFromProps> {
  private body: HTMLElement | null = null
  private host: FieldHost | undefined

  override componentDidMount() {
    this.load()
  }

  private load() {
    const { flowID: FlowID, stateID: StateID, nextNodeID, routeID, isHandled } = this.props
    // The fields hear of it as they appear.
    if (StateID) this.loadAttach(StateID)
    if (StateID)
      this.dispatch({ type: 'reopenWorkFlowForm', data: { StateID, MarkAsRead: isHandled }, nextNodeID, routeID })
    else if (FlowID) this.dispatch({ type: 'getWorkFlowForm', data: { FlowID } })
  }

  override componentDidUpdate({ state, flowID }: this['props']) {
    if (flowID !== this.props.flowID) this.load()
    const { record, form } = this.props.state
    const isNew = record !== undefined && state.record === undefined
    if (isNew && form) {
      this.props.onOpened?.(form)
      // It was sent on another phone meanwhile, or before the app was started anew.
      if (!this.props.isHideButton && !leadsOn(form, this.props)) toast.fail(MOVED, 2, () => this.goBack())
    }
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

  /** Ends when the form has all that the server gives it before it can be sent; nothing when it has. */
  whenReady(): PromiseLike<unknown> | undefined {
    const { numbering, unanswered } = this.props.state
    const numbers = numbering || unanswered?.length ? this.dispatch({ type: 'awaitNumbers' }) : undefined
    // Until then, a field seems to have no files.
    const files = this.whenAttachLoaded()
    return numbers && files ? Promise.all([numbers, files]) : (numbers ?? files)
  }

  /** The form as it goes to the server, or nothing when something in it is missing: then the person is told what. */
  submit(): FlowForm | undefined {
    const { record } = this.props.state
    if (!record) return undefined
    if (this.attachIsInProgress()) {
      toast.fail('图片正在上传中')
      return undefined
    }
    if (this.attachIsLost()) return undefined
    const failure = firstFailure(record)
    if (!failure) return this.submitWithoutCheck()
    if (failure.message) toast.fail(failure.message, 1)
    this.input({ record: { ...record, wrong: failure } })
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

  /** Made once for a form, since every field is drawn anew when it changes. */
  private hostOf(displayMode: number | undefined): FieldHost {
    return (this.host ??= {
      act: action => void this.dispatch(action),
      isQuestionnaire: displayMode === QUESTIONNAIRE,
      openFile: file => openFile(file, path => this.goTo(path)),
    })
  }

  override renderBody() {
    const { form, record, drawer, selecting } = this.props.state
    if (!form || !record) return this.renderFailure() ?? <FormPlaceholder />
    const { triggerCodes, hidTriggerCodes, autoTriggerCodes, autoOperation, operationComplete, nextNodeID, routeID } =
      this.props
    return (
      <FieldHostContext value={this.hostOf(form.Flow.DisplayMode)}>
        <div className="approval-from" ref={body => void (this.body = body)}>
          <div>
            <FormSections record={record} />
          </div>
          {!this.props.isHideButton && (
            <div className="approval-from-foot">
              {this.renderEmbeddedView(ApprovalFormSubmit, {
                stateData: form,
                triggerCodes,
                hidTriggerCodes,
                autoTriggerCodes,
                autoOperation,
                operationComplete,
                nextNodeID,
                routeID,
                whenReady: () => this.whenReady(),
                getFormData: isUnchecked => (isUnchecked ? this.submitWithoutCheck() : this.submit()),
              })}
            </div>
          )}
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
