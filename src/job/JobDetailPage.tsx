/*
 * Loads the vacancy named in the route, shows it with its contact details and offers a button that
 * sends the person's résumé. `jobData` drives the screen: undefined while loading, null when there
 * is no such vacancy, otherwise the vacancy itself. With `isApplied` the title differs and the
 * button is gone.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { Button, isAuth, ListPlaceholder, NoData, PlainText, Row, template, toast, ViewComponent } from '@/corekit'
import './jobdetail.model'
import { JobHead } from './JobHead'

interface Options {
  /** Opened from the person's own applications: there is nothing left to send. */
  isApplied?: boolean
}

/** A vacancy, and the way to apply for it. */
class JobDetailPage extends ViewComponent.Base<'jobdetail', never, Options> {
  override headerContent = this.props.isApplied ? '岗位招聘详情' : '人才招聘'

  override componentDidMount() {
    this.dispatch({ type: 'getJobDetailAction', id: this.props.match.params.id ?? '' })
  }

  private send() {
    const { jobData } = this.props.state
    // Signing in comes first, so a visitor is led to the login and nothing is dispatched.
    if (!isAuth()) return this.goTo('login')
    if (!jobData) return undefined
    return this.dispatch({
      type: 'sendResume',
      job: jobData,
      // A false `isSent` is reported as a missing résumé, in a neutral message and not as an
      // error.
      callback: isSent => (isSent ? toast.success('简历发送成功！', 2) : toast.info('尚未创建简历', 2)),
    })
  }

  override renderBody() {
    const { jobData } = this.props.state
    // The strict comparison with null matters: undefined must show the placeholder, or each
    // vacancy would look withdrawn while it loads.
    if (!jobData) return jobData === null ? <NoData text="该岗位不存在或已下架" /> : <ListPlaceholder rows={3} />
    const { RecruitNumber, ContactName, ContactNumber, Address, Position } = jobData
    return (
      <>
        <div className="card job-card">
          <JobHead job={jobData} company={[RecruitNumber && `招聘人数：${RecruitNumber}人`]} />
        </div>
        <List mode="card" header="联系信息">
          <Row label="联 系 人：" value={ContactName} />
          <Row label="联系电话：" value={ContactNumber} />
          <Row label="地  址：" value={Address} />
        </List>
        <List mode="card" header="职位描述">
          <Row label="任职要求：">
            <PlainText text={Position ?? ''} />
          </Row>
        </List>
      </>
    )
  }

  override renderFooter() {
    // The button waits for the vacancy, because `send` has nothing to pass on without it.
    if (this.props.isApplied || !this.props.state.jobData) return null
    return (
      <FootBar>
        <Button block color="primary" size="large" onClick={() => this.send()}>
          发送简历
        </Button>
      </FootBar>
    )
  }
}

export default template(JobDetailPage, 'jobdetail')
