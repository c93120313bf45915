import { Fragment, type ReactNode } from 'react'
import { confirmLeave, withdrawQuestion } from '@/components/form/confirmLeave'
import { NavigationBar, toast, ViewComponent } from '@/corekit'
import type { ApprovalFromPage, ApprovalFromProps } from '@/flowform/ApprovalFrom'
import { ApprovalFrom } from '@/flowform/routes'
import type { WorkOrderCreateRequest } from '@/services/workOrder'
import './wrokorderCreate.model'
import type { Known, LinkedRecord } from './flowOrder'

/** The frame of the pages that make a work order of a server-defined form. */
export abstract class FlowOrderPage extends ViewComponent.Base<'wrokorderCreate'> {
  /** The name of the flow, where the catalogue has none. */
  override state: { title?: string } = {}
  override headerContent: ReactNode | (() => ReactNode) = () =>
    this.props.state.catalogue?.CatalogName || this.state.title || '申请'
  override barShadow = 'theme-white' as const
  private form: ApprovalFromPage | undefined
  private isSent = false
  /** Taken at the start: a page opened above has an address of its own. */
  protected readonly linked: LinkedRecord = {
    BindTableName: this.param('BindTableName'),
    BindTableID: this.param('BindTableID'),
    PrincipalUser: this.param('PrincipalUser'),
    PrincipalUserID: this.param('PrincipalUserID'),
  }

  /** Links write the names in letters of either case. */
  protected param(name: string): string {
    const { search } = this.props.location
    const [, written] = new RegExp(`[?&](${name})=`, 'i').exec(search) ?? []
    return (written && this.getSearchParam(written)) ?? ''
  }

  /** Opens the form of a catalogue. */
  protected load(code: string): void {
    this.dispatch({
      type: 'getCatalogDTO',
      data: code,
      parent: this.props.match.url.replace(/(\/[^/]+){2}$/, ''),
      isReturnedOver: this.param('anew') !== '',
      refused: errmsg => toast.fail(errmsg, 1, () => this.goBack()),
    })
  }

  protected get isEdit(): boolean {
    return !this.isSent && this.form?.isEdit === true
  }

  protected send(write: (known: Known) => WorkOrderCreateRequest, done?: () => void): PromiseLike<void> {
    toast.loading('提交中...')
    return this.dispatch({
      type: 'submit',
      write,
      callback: ({ FlowStateID }) => {
        this.finish(FlowStateID)
        toast.success('提交成功，请至个人中心关注处理进度', 2, () => this.goBack())
        done?.()
      },
    })
  }

  /** What was typed is on the server now: nothing would be lost, and the files can be bound to it. */
  protected finish(stateID: number | undefined): void {
    this.isSent = true
    withdrawQuestion()
    if (stateID) void this.saveAttach(stateID)
  }

  override onBackKey() {
    return this.isEdit ? () => confirmLeave(true, () => this.goBack()) : undefined
  }

  override renderHeaderLeft() {
    return <NavigationBar.Back onBack={() => confirmLeave(this.isEdit, () => this.goBack())} />
  }

  protected override hasContent(): boolean {
    return this.props.state.flowID !== undefined
  }

  /** Each form has a state of its own, so what comes late for another one is lost with it. */
  protected renderForm(props: ApprovalFromProps) {
    const { code, flowID } = this.props.state
    return (
      <Fragment key={code}>
        {this.renderEmbeddedView(ApprovalFrom, {
          flowID,
          ...props,
          ownState: true,
          onOpened: ({ Flow }) => this.setState({ title: Flow.FlowName }),
          onRef: page => void (this.form = (page as ApprovalFromPage | null) ?? undefined),
        })}
      </Fragment>
    )
  }
}
