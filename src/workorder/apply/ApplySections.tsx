/*
 * Renders the cards of an application's detail from props alone; nothing here loads or keeps data.
 * Lists that are undefined have not come yet, while empty ones have come and get a notice of their
 * own. The history card turns log entries and replies into steps for `StepList`, after
 * `repliesWithCosts` has merged the costs into the replies. Retrying, calling and evaluating are
 * handed back to the parent through callbacks.
 */
import { Rate, Steps } from 'antd-mobile'
import { Avatar } from '@/components/avatar/Avatar'
import { confirmDial } from '@/components/dialPrompt'
import { Button, formatDate, formatFormalDate, hostSettings, HtmlContent, PlainText, Tabs, toLines } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { WorkOrderStatus } from '@/services/status'
import type { RepairCost, WorkOrder, WorkOrderBack, WorkOrderDetail, WorkOrderLog } from '@/services/workOrder'
import './apply-sections.css'
import { repliesWithCosts } from './replies'
import { renderOrderStatus } from './statuses'
import { NoSteps, StepList } from './StepList'

export const ApplyHead = ({ order }: { order: WorkOrder }) => (
  <header className="apply-head">
    <p className="caption">
      {order.OrderNo}
      {renderOrderStatus(order)}
    </p>
    <h2 className="detail-title two-lines">{toLines(order.Subject)}</h2>
    <p className="caption">{formatFormalDate(order.InputTime)}</p>
  </header>
)

/** In its place for the institution that has been asked: how far the application has come. */
export function ApplyProgress({ order: { Status } }: { order: WorkOrder }) {
  // The titles also serve as React keys below, so each ending needs a wording that differs from
  // the first two steps.
  const end = Status === WorkOrderStatus.Back ? '退回申请' : Status === WorkOrderStatus.cancel ? '已取消' : '服务完成'
  // Whatever is neither waiting nor in handling lands on the last step, so a returned or cancelled
  // application stands at 2, under the title chosen above.
  const current = Status === WorkOrderStatus.Wating ? 0 : Status === WorkOrderStatus.Hadling ? 1 : 2
  return (
    <section className="card">
      <Steps current={current}>
        {['提交申请', '处理申请', end].map(title => (
          <Steps.Step key={title} title={title} />
        ))}
      </Steps>
    </section>
  )
}

interface HistoryProps {
  /** Absent until it has come. */
  log: readonly WorkOrderLog[] | undefined
  /**
   * An empty array counts as loaded and shows the notice for no replies; only undefined brings up
   * the failure, if there is one.
   */
  replies: readonly WorkOrderBack[] | undefined
  /**
   * While undefined it is treated as no costs, so the replies appear just as the staff wrote them.
   */
  costs: readonly RepairCost[] | undefined
  /** The last reply stands out. */
  marksLast?: boolean
  /** Why something hasn't come. */
  failure: string | undefined
  onRetry: () => void
}

/** What has been done about an application, and what the staff have said. */
export function ApplyHistory({ log, replies, costs, marksLast, failure, onRetry }: HistoryProps) {
  // Without a failure this is falsy, and a tab whose data is still on its way stays blank. Both
  // tabs share the one element, but a tab that has its data goes on showing it when the other has
  // failed.
  const missing = failure && (
    <NoSteps>
      {failure}
      <Button color="primary" fill="outline" size="small" onClick={onRetry}>
        重新加载
      </Button>
    </NoSteps>
  )
  return (
    <section className="card apply-history">
      <Tabs
        tabs={[
          { title: '工单进度', content: log ? <Progress log={log} /> : missing },
          {
            title: '工单答复',
            content: replies ? <Replies replies={replies} costs={costs ?? []} marksLast={marksLast} /> : missing,
          },
        ]}
      />
    </section>
  )
}

/**
 * Defined below its user, which works because `ApplyHistory` reads it only when rendering, after
 * the module has been evaluated.
 */
const Progress = ({ log }: { log: readonly WorkOrderLog[] }) =>
  log.length ? (
    <StepList
      steps={log.map(({ InputTime, Inputer, Description, Remarks }) => ({
        InputTime,
        title: `${Inputer ?? ''}:${Description ?? ''}`,
        content: Remarks && <PlainText text={Remarks} />,
      }))}
    />
  ) : (
    <NoSteps>当前工单暂无进度内容</NoSteps>
  )

interface RepliesProps extends Pick<HistoryProps, 'marksLast'> {
  replies: readonly WorkOrderBack[]
  costs: readonly RepairCost[]
}

function Replies({ replies, costs, marksLast }: RepliesProps) {
  const all = repliesWithCosts(replies, costs)
  // Tested after merging, since costs without any written reply still make one entry.
  if (!all.length) {
    return (
      <NoSteps>
        <span>当前工单暂无答复内容</span>
        <span>您可以通过工单进度查看了解最新进展</span>
      </NoSteps>
    )
  }
  // `||` rather than `??`, because Type can be an empty string: Inputer "周远山" with Type "" gives
  // "周远山:工单反馈". The entry that carries costs has no Remarks and is drawn from its lines and total
  // instead.
  const steps = all.map(({ InputTime, Inputer, Type, Remarks, costs: sum }) => ({
    InputTime,
    title: `${Inputer ?? ''}:${Type || '工单反馈'}`,
    content: sum ? (
      <div className="apply-costs">
        <p>费用明细：</p>
        {sum.lines.map((line, i) => (
          <p key={i}>{line}</p>
        ))}
        <b>{sum.total}</b>
      </div>
    ) : (
      <HtmlContent html={Remarks} />
    ),
  }))
  // With costs present, the last step, and so the one marked, is the cost entry.
  return <StepList steps={steps} marksLast={marksLast} />
}

/** Who sees to the application, and how to reach them. */
export function ApplyReceiver({ receiver, onCall }: { receiver: WorkOrderDetail['Receiver']; onCall?: () => void }) {
  if (receiver) {
    // The picture is renamed to keep the `Avatar` component reachable. The name falls through
    // empty strings too, and without a Mobile both the number and the button are left out.
    const { Avatar: picture, RealName, NickName, UserName, Mobile } = receiver
    return (
      <section className="card apply-block">
        <h2 className="card-title">受理人信息</h2>
        <div className="apply-receiver">
          <Avatar path={picture} size={60} />
          <div>
            <h3>{RealName || NickName || UserName}</h3>
            {Mobile && <p>电话：{Mobile}</p>}
          </div>
          {Mobile && (
            <Button
              color="primary"
              fill="outline"
              size="small"
              onClick={() => {
                // Runs before the dial prompt, so it tells of the press on the button, not of a
                // call made.
                onCall?.()
                confirmDial(Mobile)
              }}
            >
              拨打电话
            </Button>
          )}
        </div>
      </section>
    )
  }
  // Optional in the host's settings; without it only the number's button is dropped.
  const emergency = hostSettings.server.userMobile?.aboutUsMobile
  return (
    <section className="card apply-block">
      <h2 className="card-title">受理人信息</h2>
      <p>当前订单待指派受理人。</p>
      <p>
        我们会尽快为您指派，如果您当前有紧急情况，可以拨打我们的紧急电话。
        {emergency && (
          <button type="button" className="apply-emergency" onClick={() => confirmDial(emergency)}>
            {emergency}
          </button>
        )}
      </p>
    </section>
  )
}

/** The evaluation itself; `tags` shows what else was ticked. */
export const ApplyEvaluation = ({ topic, tags = [] }: { topic: Topic; tags?: readonly string[] }) => (
  <section className="card apply-block">
    <h2 className="card-title">我的评价</h2>
    <div className="apply-rate">
      <Rate readOnly value={topic.RateScore ?? 0} />
      <time className="caption">{formatDate(topic.InputTime, 'yyyy-MM-dd hh:mm')}</time>
    </div>
    {tags.length > 0 && (
      <p className="apply-tags">
        {tags.map(tag => (
          <span key={tag} className="tag">
            {tag}
          </span>
        ))}
      </p>
    )}
    <PlainText text={topic.Title} />
  </section>
)

export const EvaluationInvitation = ({ onOpen }: { onOpen: () => void }) => (
  <section className="card apply-block apply-invitation">
    <h2 className="card-title">我的评价</h2>
    <p>竭力为您提供五星服务</p>
    <p>诚邀您对我们的服务进行评价</p>
    <Button color="primary" onClick={onOpen}>
      立即评价
    </Button>
  </section>
)
