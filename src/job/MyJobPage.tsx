/*
 * Lists a person's job applications under status tabs. The chosen tab is an index in the
 * component's own state, while the rows live in the `myjoblist` model, and the status to ask for
 * is derived from the index at each load. A change of tab therefore sets the index first, then
 * clears the model and loads page 1.
 */
import { BarButton } from '@/components/bar/BarButton'
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { StatusTag } from '@/components/tag/StatusTag'
import { formatFormalDate, ListComponent, Tabs, template } from '@/corekit'
import type { JobApply } from '@/services/job'
import { applyWord, jobApplyTabs } from './applyStatus'
import './job.css'
import './myjoblist.model'

/** What has become of the person's applications for jobs. */
class MyJobPage extends ListComponent.Base<'myjoblist'> {
  override headerContent = '我的招聘'
  override needsSignIn = true
  override state = { index: 0 }

  override componentDidMount() {
    this.load(1)
  }

  /**
   * Index 2 gives `Status.Hadling`. Index 0, or one with no tab, gives '', which applyWord takes
   * as the tab of all applications.
   */
  private get status() {
    return jobApplyTabs[this.state.index]?.status ?? ''
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getMyJob', status: this.status, pageIndex, pages })
  }

  private openTab(index: number) {
    // The rest waits in the callback because setState need not change `this.state` at once: a load
    // right after it could still ask for the old tab's status.
    this.setState({ index }, () => {
      // What the other tab held must not stand under this one, should its rows fail to come.
      this.dispatch({ type: 'init' })
      this.load(1)
    })
  }

  override renderHeaderRight() {
    return <BarButton onClick={() => this.goTo('myjobdetail')}>我的简历</BarButton>
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={jobApplyTabs} index={this.state.index} onChange={index => this.openTab(index)} />
      </>
    )
  }

  /**
   * `Job` can be absent; a plain sentence then replaces the link, as there is no ID to open.
   */
  override renderItemsContent({ Job, Status, InputTime }: JobApply) {
    // An application in state `Finish` reads 审核通过 under the tab for `Hadling`, but 已通过 under the
    // tab of all.
    const word = applyWord(this.status, Status)
    return (
      <div className="card job-card job-apply">
        <div className="job-line">
          {Job ? (
            <CardName lines={2} onOpen={() => this.goTo(`jobDetail/${Job.ID}`)}>
              {Job.JobName}
            </CardName>
          ) : (
            <p>该岗位已下架</p>
          )}
          {word && <StatusTag word={word} />}
        </div>
        <div className="caption job-apply-line">
          <Icon name="clock" size={16} />
          {formatFormalDate(InputTime)}
        </div>
        {Job?.Address && (
          <div className="caption job-apply-line">
            <Icon name="map-pin" size={16} />
            {Job.Address}
          </div>
        )}
      </div>
    )
  }
}

export default template(MyJobPage, 'myjoblist')
