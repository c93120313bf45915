/*
 * Shows questions with the park's answers as a list that unfolds, with a sidebar to search it and
 * a button to ask a new one. List and question types load separately. What is typed in the sidebar
 * goes into the model's state, while load() passes on this.filter, so the search takes effect when
 * it is confirmed through narrow().
 */
import { Collapse } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { FootBar } from '@/components/bar/FootBar'
import { FilteredListPage, FilterSidebar } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { Button, HtmlContent, setEventWithLabel, template } from '@/corekit'
import type { ConsultQuestion } from '@/services/workOrder'
import './consult.css'
import type { ConsultFilter } from './consult.model'
import './consult.model'

/** The park's answers to what others have asked, one of them open at a time. */
class ConsultPage extends FilteredListPage<'consult', ConsultFilter> {
  override headerContent = '园区咨询'
  /**
   * opened is a position in the list: 0 unfolds the first answer from the start, undefined leaves
   * them all folded.
   */
  override state = { isFilterOpen: false, opened: 0 as number | undefined }

  override componentDidMount() {
    this.load(1)
    this.loadTypes()
    setEventWithLabel(TrackingEvents.parkConsultListBrowse)
  }

  override load(page: number, pages?: number) {
    return this.dispatch({ type: 'getConsultList', page, pages, filter: this.filter })
  }

  /** Without them people can still read and search. */
  private loadTypes() {
    this.dispatch({ type: 'getTagByTagClass', fail: () => undefined })
  }

  /**
   * Tries again if the types are not there yet, since a failed first load passes silently.
   */
  private openFilter() {
    this.setState({ isFilterOpen: true })
    if (!this.props.state.consultTag) this.loadTypes()
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="筛选" onClick={() => this.openFilter()} />
  }

  /**
   * One shared position instead of a state for each row keeps at most one answer open: unfolding
   * row 3 while row 0 is open folds row 0. The keys are empty when the open row is tapped, which
   * resets the position.
   */
  override renderItemsContent({ Question, Answer }: ConsultQuestion, index: number) {
    const isOpen = index === this.state.opened
    return (
      <Collapse
        className="card consult-item"
        activeKey={isOpen ? ['answer'] : []}
        onChange={keys => this.setState({ opened: keys.length ? index : undefined })}
      >
        <Collapse.Panel key="answer" title={`Q. ${Question}`}>
          <div className="consult-answer">
            <b>A.</b>
            <HtmlContent html={Answer} />
          </div>
        </Collapse.Panel>
      </Collapse>
    )
  }

  /**
   * The selected index is -1 while no type is chosen, and undefined while the types are not
   * loaded. Resetting blanks both fields in the state but does not itself call narrow().
   */
  private renderFilter() {
    const { searchKey, type, consultTag } = this.props.state
    const close = () => this.setState({ isFilterOpen: false })
    return (
      <FilterSidebar
        open={this.state.isFilterOpen}
        onClose={close}
        searchKey={searchKey}
        onChange={searchKey => this.input({ searchKey })}
        typeTitle="问题类型"
        rightTitle={type?.TagName}
        tags={consultTag}
        selectedTagID={consultTag?.findIndex(({ ID }) => ID === type?.ID)}
        tagOnChange={({ tag }) => this.input({ type: tag })}
        resetSearch={() => this.input({ searchKey: '', type: undefined })}
        sureSearch={() => {
          close()
          // Passes the values as they stood at this rendering.
          this.narrow({ searchKey, type })
        }}
      />
    )
  }

  override renderBody() {
    return (
      <>
        {this.getListView()}
        {this.renderFilter()}
      </>
    )
  }

  override renderFooter() {
    return (
      <FootBar>
        <Button color="primary" size="large" onClick={() => this.goTo('create/YQZX')}>
          我要咨询
        </Button>
      </FootBar>
    )
  }
}

export default template(ConsultPage, 'consult')
