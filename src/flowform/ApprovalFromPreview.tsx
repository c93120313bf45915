/*
 * Draws the form of one flow, named by flowID in the address. Mounting dispatches initPage, and
 * until its model has put a record in the state, a skeleton stands in. Fields and drawer reach the
 * model through one host object, which also tells them that this is a preview.
 */
import { Skeleton } from 'antd-mobile'
import { template, ViewComponent } from '@/corekit'
import './approvalFromPreview.model'
import { FormSections } from './fields/FormSections'
import { FieldHostContext, type FieldHost } from './fields/host'
import { FormDrawer } from './FormDrawer'
import { openFile } from './openFile'

/** The form of a flow as applicants will find it. Nothing can be filled in, and nothing is kept. */
class ApprovalFromPreview extends ViewComponent.Base<'orvaneapprovalFromPreview'> {
  override headerContent = this.getSearchParam('flowName') || '详情'
  private readonly flowID = this.getSearchParam('flowID')

  /**
   * Made once with the page, so redrawing gives the context the same object and doesn't by itself
   * redraw whatever reads it.
   */
  private readonly host: FieldHost = {
    act: action => void this.dispatch(action),
    isQuestionnaire: false,
    openFile: file => openFile(file, path => this.goTo(path)),
    isPreview: true,
  }

  override componentDidMount() {
    if (this.flowID) this.dispatch({ type: 'initPage', data: { flowID: this.flowID } })
  }

  override renderBody() {
    const { record, drawer } = this.props.state
    // Without a flowID nothing was asked for, so no skeleton appears either.
    if (!record) return this.flowID && <Skeleton.Paragraph animated lineCount={8} className="form-drawer-wait" />
    return (
      <FieldHostContext value={this.host}>
        <FormSections record={record} />
        <FormDrawer record={record} drawer={drawer} onClose={() => this.input({ drawer: undefined })} />
      </FieldHostContext>
    )
  }
}

export default template(ApprovalFromPreview, 'orvaneapprovalFromPreview')
