/*
 * Renders a sample page of the controls that show content: carousels, notices, tabs, badges,
 * ratings, progress, steps, file names and swipeable rows. `renderBody` draws the whole page from
 * the component's state, and the callbacks of the controls write single fields back with
 * `setState`, which renders it again. That makes the effect of a gesture visible elsewhere on the
 * page, as when a new slide changes the number in the notice bar. `renderRows` adds a list that
 * needs no state, and `Card` frames the groups. Taps without a state of their own only raise a
 * toast.
 */
import { Collapse, Grid, List, ProgressBar, ProgressCircle, Rate, Steps } from 'antd-mobile'
import type { ReactNode } from 'react'
import park from '@/assets/pictures/park.svg'
import group from '@/assets/pictures/tile-group.svg'
import tile from '@/assets/pictures/tile-park.svg'
import { Icon } from '@/components/icon/Icon'
import {
  Badge,
  Button,
  Carousel,
  ChoiceTag,
  getAvatar,
  ImageAuto,
  Marquee,
  NoData,
  NoticeBar,
  PlainText,
  Row,
  RowAnimation,
  SwipeRow,
  Tabs,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import { services } from './controlData'
import './controls.css'

/**
 * One text for the notice bar, the marquee, the three-line text and the two-line row, so that they
 * can be compared on the same overlong content.
 */
const LONG = '关于组织申报2026年度中小企业数字化转型服务商遴选及专项资金奖励的补充通知（附申报材料清单）'

/** Everything to read and to leaf through. */
class ControlsDisplayPage extends ViewComponent.Base {
  override headerContent = '控件：展示'
  /**
   * `rows` holds the numbers that serve as React keys and as labels, so they must stay unique.
   * `slide` counts from 0, `tags` holds the names of the chosen tags, and `swiped` is the word
   * that the list header shows after a row opens or closes.
   */
  override state = { rows: [1, 2, 3], isHeld: false, slide: 0, stars: 0, tags: ['空调'], swiped: '' }

  /**
   * Positions count from 0 and are shown from 1, so slide 0 reads 现在是第1张. A tap on a tag builds a
   * new array: with 空调 chosen, 照明 gives both, and a second tap on 空调 leaves 照明. In the vertical
   * steps `current={1}` marks the second as under way, while 9 lies past the last of three and
   * shows them all as finished. The panel keys are the indexes as text, so `'0'` opens the first
   * panel.
   */
  override renderBody() {
    const { rows, isHeld, slide, stars, tags, swiped } = this.state
    return (
      <>
        <Carousel className="sample-banner" autoplay={3000} endless onChange={slide => this.setState({ slide })}>
          {[park, group, tile].map(src => (
            <ImageAuto key={src} src={src} />
          ))}
        </Carousel>
        <NoticeBar onClick={() => toast.info('打开', 1)}>现在是第{slide + 1}张</NoticeBar>
        <NoticeBar>{LONG}</NoticeBar>
        <Tabs
          tabs={[
            { title: '全部', content: <PlainText className="sample-pad" text="第一行<br/>第二行 <b>不是粗体</b>" /> },
            { title: <Badge content={12}>待审核</Badge>, content: <NoData text="暂无待审核的申请" /> },
            { title: '已通过', content: <NoData /> },
            { title: '已退回', content: <div className="sample-pad">已退回</div> },
          ]}
          onTap={i => toast.info(`点了第${i + 1}个`, 1)}
        />
        <Card title="标记与评分">
          <div className="sample-line">
            <Badge content>
              <Icon name="bell" size={24} />
            </Badge>
            <Badge content={3}>
              <Icon name="user-check-duotone" tile={44} color={3} />
            </Badge>
            <Badge content={28}>
              <Icon name="users-three-duotone" tile={44} color={1} />
            </Badge>
            <Badge content="新">
              <Icon name="ticket-duotone" tile={44} color={2} />
            </Badge>
            <Badge content={0}>
              <Icon name="stamp-duotone" tile={44} />
            </Badge>
            <span className="sample-avatar">{getAvatar('林知夏', 'linzhixia').letter}</span>
          </div>
          <div className="sample-line">
            <Rate value={stars} onChange={stars => this.setState({ stars })} />
            <Rate value={4} readOnly />
          </div>
          <div className="sample-line">
            <ProgressCircle percent={96}>96%</ProgressCircle>
            <ProgressBar percent={64} style={{ flex: 1 }} />
          </div>
          <div className="sample-tags">
            {['空调', '照明', '投影与音响', '门禁'].map(name => (
              <ChoiceTag
                key={name}
                chosen={tags.includes(name)}
                onTap={() =>
                  this.setState({ tags: tags.includes(name) ? tags.filter(tag => tag !== name) : [...tags, name] })
                }
              >
                {name}
              </ChoiceTag>
            ))}
          </div>
        </Card>
        <Card title="办理进度">
          <Steps current={1} direction="vertical">
            <Steps.Step title="提交申请" description="2026-12-22 09:41" />
            <Steps.Step title="物业受理" description="王师傅已接单，预计今天下午上门" />
            <Steps.Step title="完成评价" />
          </Steps>
          <Steps current={9}>
            <Steps.Step title="填写" />
            <Steps.Step title="审核" />
            <Steps.Step title="入驻" />
          </Steps>
        </Card>
        <Collapse defaultActiveKey={['0']}>
          {services.slice(0, 2).map(({ name, hint }, i) => (
            <Collapse.Panel key={String(i)} title={name}>
              {hint}
            </Collapse.Panel>
          ))}
        </Collapse>
        <Card title="文件名">
          <Marquee isHeld={isHeld} onClick={() => this.setState({ isHeld: !isHeld })}>
            {LONG}.pdf
          </Marquee>
          <PlainText lines={3} text={`${LONG}\n${LONG}\n${LONG}`} />
        </Card>
        <List mode="card" header={`左滑删除 ${swiped}`}>
          <RowAnimation>
            {rows.map(row => (
              <SwipeRow
                key={row}
                actions={[
                  { text: '取消' },
                  {
                    text: '删除',
                    danger: true,
                    // Filters by number, not by position, so the other rows keep their keys and
                    // React keeps their elements. The button below the list adds the highest
                    // number plus one: [1, 3] gets a 4, and an emptied list begins again at 1,
                    // because the 0 in `Math.max` stands in for the lack of rows.
                    onTap: () => this.setState({ rows: rows.filter(each => each !== row) }),
                  },
                ]}
                onOpen={() => this.setState({ swiped: '开' })}
                onClose={() => this.setState({ swiped: '关' })}
              >
                <Row label={`第${row}条收藏`} extra="2026-12-22" onClick={() => toast.info('打开', 1)} />
              </SwipeRow>
            ))}
          </RowAnimation>
        </List>
        <div className="sample-pad">
          <Button block onClick={() => this.setState({ rows: [...rows, Math.max(0, ...rows) + 1] })}>
            添加一条
          </Button>
        </div>
        {this.renderRows()}
        <Grid columns={2} gap={12} className="sample-pad">
          <Carousel className="sample-frame">
            <ImageAuto src={tile} />
          </Carousel>
          <Carousel className="sample-frame" />
          <ImageAuto className="sample-frame" path="/missing.png" />
          <Carousel className="sample-frame" vertical>
            <ImageAuto src={tile} />
            <ImageAuto src={group} />
          </Carousel>
        </Grid>
      </>
    )
  }

  /**
   * The same company name appears twice, without and with `lines={1}`, to set the two layouts side
   * by side. The tappable rows share one handler, except that the visitor's row also carries a
   * button with its own toast.
   */
  renderRows() {
    const open = () => toast.info('打开', 1)
    return (
      <List mode="card" header="订单信息">
        <Row label="预订人" extra="林知夏" />
        <Row label="公司名称" extra="青屿澄衡数字科技（集团）股份有限公司杭州分公司" />
        <Row label="公司名称" extra="青屿澄衡数字科技（集团）股份有限公司杭州分公司" lines={1} onClick={open} />
        <Row label={LONG} lines={2} description="2026-12-22" extra="已截止" top onClick={open} />
        <Row icon={<Icon name="mylist1" size={24} color={1} />} label="我的活动" onClick={open} />
        <Row
          label="访客 赵敏"
          description="12-23 09:30 到访"
          onClick={open}
          extra={
            <Button size="small" color="primary" fill="outline" onClick={() => toast.success('已同意', 1)}>
              同意
            </Button>
          }
        />
      </List>
    )
  }
}

/**
 * Stands outside the class so that it remains the same component from render to render. Made
 * inside `renderBody`, it would be a new type each time, and React would mount its children afresh
 * with every `setState`. It may follow the class because it is read only on rendering, after the
 * module has run.
 */
const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <List mode="card" header={title}>
    <div className="sample-pad">{children}</div>
  </List>
)

export default template(ControlsDisplayPage)
