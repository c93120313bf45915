/*
 * Shows the vacancies page by page and lets the person sort them or narrow them to one kind of
 * work. Rows, order and kind live in the `job` model; the page itself keeps only the scrolling
 * element. A tap first dispatches the choice, which empties the rows, and then loads page 1, whose
 * request reads order and kind back from that state.
 */
import { BarButton } from '@/components/bar/BarButton'
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { SortBar } from '@/components/sort/SortBar'
import { isAuth, ListComponent, Popover, template } from '@/corekit'
import { JobNature, type Job } from '@/services/job'
import { jobOrders } from './job.model'
import { JobHead } from './JobHead'

/**
 * Menu texts and keys of `JobNature` at once; `as const` keeps the literal types that the lookup
 * needs.
 */
const NATURES = ['实习', '兼职', '全职'] as const

/** The vacancies of the park's companies. */
class JobListPage extends ListComponent.Base<'job'> {
  override headerContent = '人才招聘'
  private area: HTMLElement | null = null

  override componentDidMount() {
    this.load(1)
  }

  override refScroll(scroller: HTMLElement | null) {
    this.area = scroller
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getJobList', pageIndex, pages })
  }

  /**
   * Call it after the choice has been dispatched: getJobList takes `orderBy` and `nature` from the
   * state, not from arguments.
   */
  private loadAfresh() {
    this.load(1)
    this.area?.scrollTo(0, 0)
  }

  /**
   * `i` is a place in `jobOrders`. Tapping 0 twice asks for "InputTime desc", then "InputTime
   * asc".
   */
  private sort(i: number) {
    this.dispatch({ type: 'coffeeTabChange', i })
    this.loadAfresh()
  }

  /**
   * Choosing the current kind again clears it in the model, so all kinds are asked for and the
   * button reads 工作性质 again.
   */
  private narrow(nature: JobNature) {
    this.dispatch({ type: 'chooseNature', nature })
    this.loadAfresh()
  }

  override renderHeaderRight() {
    return <BarButton onClick={() => this.goTo(isAuth() ? '/my/myJob' : 'login')}>我的招聘</BarButton>
  }

  override renderHeader() {
    const { state } = this.props
    return (
      <>
        {super.renderHeader()}
        <SortBar
          tabs={jobOrders}
          chosen={state.tabIndex}
          descending={jobOrders.map(({ flag }) => state[flag])}
          onSort={i => this.sort(i)}
        >
          <Popover actions={NATURES.map(text => ({ text, onTap: () => this.narrow(JobNature[text]) }))}>
            <button type="button">
              {state.nature === undefined ? '工作性质' : JobNature[state.nature]}
              <Icon name="caret-down-bold" size={12} />
            </button>
          </Popover>
        </SortBar>
      </>
    )
  }

  override renderItemsContent(job: Job) {
    const name = <CardName onOpen={() => this.goTo(`jobDetail/${job.ID}`)}>{job.JobName}</CardName>
    return (
      <div className="card job-card">
        <JobHead job={job} name={name} company={[job.RecruitNumber && `${job.RecruitNumber}人`, '科技行业']} />
      </div>
    )
  }
}

export default template(JobListPage, 'job')
