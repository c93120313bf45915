/*
 * Lists applications under tabs, either the person's own or those that an institution has
 * received. The tab and the filter together make up the query, and load() picks the effect that
 * fits the list. The filter sidebar keeps its draft in the model's state and hands it to the list
 * on confirmation. Actions and evaluations run inside the rows; afterwards the row is marked as
 * outdated and the list is read again.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import EvaluateModalPage from '@/components/evaluate/EvaluateModalPage'
import { FilteredListPage, FilterSidebar } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { Button, setEventWithLabel, Tabs, template } from '@/corekit'
import { ApprovalFormSubmit } from '@/flowform/routes'
import type { WorkOrder, WorkOrderItem } from '@/services/workOrder'
import './apply.model'
import { ApplyCard } from './ApplyCard'
import { ENROLMENT } from './catalogues'
import { evaluationOf } from './evaluation'
import { applyTabs, receivedApplyTabs, TO_BE_EVALUATED, trackApplyTab, type ApplyTab } from './statuses'
import { APPLICANT_TRIGGERS, PROVIDER_LIST_TRIGGERS, RESUBMIT_TRIGGER } from './triggers'

/**
 * Also decides the tabs, the triggers, the detail page and whether there is a filter.
 */
export interface ApplyListProps {
  /** Those that the person's institution has received, in place of the person's own. */
  isReceived?: boolean
}

/** Applications by their state. */
class ApplyListPage extends FilteredListPage<'apply', { key: string; codes: string }, ApplyListProps> {
  /**
   * The fields below are worked out in order: the title needs this one, and the filter needs the
   * key.
   */
  private readonly isMarket = this.getSearchParam('isMarket') === 'true'
  /** The search text that the list was opened with. */
  private readonly key = this.getSearchParam('key')
  /**
   * A received list wins over isMarket when both hold.
   */
  override headerContent = this.props.isReceived ? '服务受理' : this.isMarket ? '我的服务机构入驻' : '我的申请'
  override needsSignIn = true
  /** Which applications of which institution the link names. */
  private readonly received = {
    codes: this.getSearchParam('code'),
    InstitutionID: this.getSearchParam('institutionID'),
  }
  /**
   * The number in the state is an index into this array, so the same number can mean another state
   * in the other list.
   */
  private readonly tabs = this.props.isReceived ? receivedApplyTabs : applyTabs
  override NoDataText = '暂无申请'
  /**
   * The address names the first tab by its index. A missing or odd value gives NaN or an index out
   * of range, which the tab getter catches.
   */
  override state: { tab: number; isFiltering: boolean; evaluated?: WorkOrderItem } = {
    tab: Number(this.props.match.params.order),
    isFiltering: false,
  }

  /**
   * Goes by the row object and not by its ID, so a freshly read row with the same ID isn't marked.
   * Being weak, the set doesn't keep old rows in memory.
   */
  private readonly outdated = new WeakSet<WorkOrderItem>()

  /**
   * Starts with the key from the link and no catalogue, so the first load already searches for
   * that key.
   */
  protected override filter = { key: this.key, codes: '' }

  override componentDidMount() {
    this.load(1)
    // Ends here for a received list: it has no filter button, so it needs no catalogues.
    if (this.props.isReceived) return setEventWithLabel(TrackingEvents.marketApplyBrowse)
    this.dispatch({ type: 'getOrderCatalogs' })
    setEventWithLabel(TrackingEvents.worksheetListBrowse)
  }

  /**
   * Falls back to the first tab, which requires that neither list of tabs is empty.
   */
  private get tab(): ApplyTab {
    return this.tabs[this.state.tab] ?? this.tabs[0]!
  }

  override load(pageIndex: number, pages?: number) {
    const { status, topicStatus } = this.tab
    if (this.props.isReceived) {
      // Takes just the key from the filter, as the codes and the institution come from the link.
      const params = { pageIndex, status, topicStatus, key: this.filter.key, ...this.received }
      return this.dispatch({ type: 'getOrdersByInstitution', params, pages })
    }
    // The order of the spreads matters: on the isMarket list the enrolment code replaces the one
    // from the filter. When isMarket is false, spreading it adds nothing.
    const params = {
      pageIndex,
      status,
      topicStatus,
      ...this.filter,
      ...(this.isMarket && { codes: ENROLMENT.ID }),
      ShowHidCatalogs: this.isMarket,
    }
    return this.dispatch({ type: 'getByUser', params, pages })
  }

  private openTab(tab: number) {
    // The rest waits in the callback, because load() and the tracking read the tab from the state
    // and would still find the old one before that.
    this.setState({ tab }, () => {
      this.narrow(this.filter)
      trackApplyTab(this.tab)
    })
  }

  /**
   * A missing TopicStatus becomes 0, so order 12 opens as applyDetail/12/0 and the address keeps
   * its last part.
   */
  private open({ ID, TopicStatus = 0, CatalogueName }: WorkOrder) {
    if (this.props.isReceived) return this.goTo(`marketserviceapplyDetail/${ID}/${TopicStatus}`)
    // Enrolments have a detail page of their own, told by the catalogue's name.
    const page = CatalogueName === ENROLMENT.CatalogueName ? 'marketOrderDetail' : 'applyDetail'
    this.goTo(`${page}/${ID}/${TopicStatus}`)
    setEventWithLabel(TrackingEvents.workOrderDetailView)
  }

  override renderHeaderRight() {
    if (this.props.isReceived) return null
    const open = () => this.setState({ isFiltering: true })
    return <BarIcon name="magnifying-glass" label="筛选申请" onClick={open} />
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={this.tabs} index={this.state.tab} stretch={false} onChange={tab => this.openTab(tab)} />
      </>
    )
  }

  /** What is shown of it no longer holds, however long the new rows take. */
  private readAnew(item: WorkOrderItem) {
    // Changing the set doesn't draw anything by itself, hence the forced update. Marking comes
    // first, so that this very update already hides the state and the evaluation button.
    this.outdated.add(item)
    this.forceUpdate()
    this.reload()
  }

  /**
   * Rows without State get no flow buttons, but may still be evaluated. The button for that goes
   * as soon as the row is outdated, or the person could evaluate it a second time before the new
   * rows are there.
   */
  private renderActions(item: WorkOrderItem) {
    const { isReceived } = this.props
    const { Order, State } = item
    return (
      <>
        {State &&
          this.renderEmbeddedView(ApprovalFormSubmit, {
            stateData: State,
            order: Order,
            buttonType: 2,
            isMarket: isReceived,
            place: isReceived ? '服务受理' : undefined,
            triggerCodes: isReceived ? PROVIDER_LIST_TRIGGERS : APPLICANT_TRIGGERS,
            autoTriggerCodes: RESUBMIT_TRIGGER,
            // Opens the form to send the application in again, with the order, the state and the
            // next node in the address.
            autoOperation: (_, { StateID }, { ToNodeID }) => this.goTo(`edit/${Order.ID}/${StateID}/${ToNodeID}`),
            // Holds on to this row object, which is what the outdated set needs to find it.
            operationComplete: () => this.readAnew(item),
            ownState: true,
          })}
        {!isReceived && Order.TopicStatus === TO_BE_EVALUATED && !this.outdated.has(item) && (
          <Button color="primary" fill="outline" size="small" onClick={() => this.setState({ evaluated: item })}>
            去评价
          </Button>
        )}
      </>
    )
  }

  /**
   * An outdated row is drawn without a tab, and therefore without its state, until a new one
   * replaces it.
   */
  override renderItemsContent(item: WorkOrderItem) {
    return (
      <ApplyCard
        key={item.Order.ID}
        item={item}
        tab={this.outdated.has(item) ? undefined : this.tab}
        description={this.props.isReceived ? descriptionOf(item) : undefined}
        onOpen={() => this.open(item.Order)}
      >
        {this.renderActions(item)}
      </ApplyCard>
    )
  }

  private renderFilter() {
    // These are the sidebar's draft. Typing or choosing a tag changes them alone; the list keeps
    // its filter until the person confirms.
    const { catalogs, searchKey, selectedTagID, CatalogueName, ID = '' } = this.props.state
    const close = () => this.setState({ isFiltering: false })
    return (
      <FilterSidebar
        open={this.state.isFiltering}
        onClose={close}
        searchKey={searchKey ?? this.key}
        onChange={searchKey => this.input({ searchKey })}
        typeTitle="服务类型"
        rightTitle={CatalogueName}
        tags={catalogs?.map(({ CatalogName, CatalogCode = '' }) => ({ CatalogueName: CatalogName, ID: CatalogCode }))}
        selectedTagID={selectedTagID}
        tagOnChange={({ tag, i }) => this.input({ ...tag, selectedTagID: i })}
        resetSearch={() => this.input({ searchKey: '', CatalogueName: '', ID: '', selectedTagID: undefined })}
        sureSearch={() => {
          close()
          // An emptied search text is '' and not undefined, so ?? keeps it and doesn't bring back
          // the key from the link. An unchosen catalogue gives the code ''.
          this.narrow({ key: searchKey ?? this.key, codes: ID })
          setEventWithLabel(TrackingEvents.workOrderSearch)
        }}
      />
    )
  }

  /**
   * The row is kept in the page's state while the dialog is open, and its order supplies the
   * dialog's props.
   */
  private renderEvaluation(item: WorkOrderItem) {
    const close = () => this.setState({ evaluated: undefined })
    return this.renderEmbeddedView(EvaluateModalPage, {
      ...evaluationOf(item.Order),
      cancel: close,
      success: () => {
        // Closing drops the row from the state, but the closure still has it for readAnew().
        close()
        this.readAnew(item)
        setEventWithLabel(TrackingEvents.worksheetListBrowse)
      },
    })
  }

  /**
   * The sidebar and the dialog stand beside the list, so neither depends on which rows are drawn.
   */
  override renderBody() {
    const { evaluated } = this.state
    return (
      <>
        {this.getListView()}
        {this.renderFilter()}
        {evaluated && this.renderEvaluation(evaluated)}
      </>
    )
  }
}

/** In lists the form has it under its name in the order. */
const descriptionOf = ({ State }: WorkOrderItem) => State?.Flow.Form?.ControlsValue?.KXWorkOrder_Description

export default template(ApplyListPage, 'apply')
