/*
 * Shows one move-in application read-only. The record ID from the route starts two loads, one for
 * the application and one for its pictures, and either may finish first. The body waits for the
 * application alone; the picture row appears when pictures are known to exist. The render methods
 * take the loaded project as an argument, so they need not check again that it is there.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { Icon } from '@/components/icon/Icon'
import { parkReviewTabs, TabStatusTag } from '@/components/tag/statusTabs'
import {
  formatDate,
  formatDateTime,
  ListPlaceholder,
  PlainText,
  Row,
  template,
  TextAreaRow,
  ViewComponent,
} from '@/corekit'
import type { CheckInApplication } from '@/services/checkin'
import './checkin.css'
import './myCheckIn.model'

/**
 * Label and value pairs in display order; a value may be missing.
 */
type Rows = [label: string, value: string | undefined][]

/**
 * Labels serve as row keys and so must differ within a section. The header is the section's key by
 * default, which is why sections that repeat a header have to pass a key of their own. An empty
 * value is handed on as it is, without a PlainText around it.
 */
const renderSection = (header: string, rows: Rows, key = header) => (
  <List key={key} mode="card" header={header}>
    {rows.map(([label, value]) => (
      <Row key={label} label={label} value={value && <PlainText text={value} />} top />
    ))}
  </List>
)

/** A project that has asked to move in, as it was described. */
class MyCheckInDetailPage extends ViewComponent.Base<'myCheckInDetail'> {
  override headerContent = '入驻申请详情'
  override needsSignIn = true
  private id = ''

  /**
   * The ID is kept in a field because the picture row needs it again when rendering. The table
   * name has to be the one under which the application form uploads.
   */
  override componentDidMount() {
    this.id = this.recordID()
    this.dispatch({ type: 'getMyCheckInDetail', data: this.id })
    this.dispatch({ type: 'getMyCheckInPicture', data: { BindTableName: 'KXProject', BindTableID: this.id } })
  }

  /**
   * Depends on the application and not on the pictures, so slow pictures do not hold up the text.
   */
  override hasContent() {
    return this.props.state.MyCheckinDetail !== undefined
  }

  override renderBody() {
    const { MyCheckinDetail: project, realName } = this.props.state
    if (!project) return <ListPlaceholder />
    return (
      <>
        <div className="project-head">
          <header>
            <h2 className="detail-title">{project.ProjectName}</h2>
            <TabStatusTag tabs={parkReviewTabs} status={project.ApplyStatus} />
          </header>
          <p className="caption">
            <time>
              <Icon name="clock" size={16} />
              {formatDateTime(project.InputTime)}
            </time>
            <span>
              <Icon name="user-circle" size={16} />
              {realName}
            </span>
          </p>
        </div>
        {this.renderProject(project)}
        {this.renderPeople(project)}
        {this.renderFinancing(project)}
        {project.Remarks && (
          <List mode="card" header="退回理由">
            <TextAreaRow grows rows={3} typing={false} value={project.Remarks} />
          </List>
        )}
      </>
    )
  }

  /**
   * pictureData merely decides whether the row is shown. The upload component is given the table
   * and the record ID, not the loaded list, and is set to readonly.
   */
  private renderProject(project: CheckInApplication) {
    return (
      <List mode="card" header="基本信息">
        <Row label="项目行业" value={project.IndustryCategory} top />
        <Row label="运营状态" value={project.OperationState} />
        <Row label="公司名称" value={project.CustomerName} top />
        <Row label="所在地区" value={project.Area} />
        <Row label="一句话介绍" value={project.Summary} top />
        <Row label="招商负责人" value={project.PrincipalUser} />
        {Boolean(this.props.state.pictureData?.length) && (
          <Row label="项目图标" top>
            <ImageUpload tableName="KXProject" tableId={this.id} readonly />
          </Row>
        )}
      </List>
    )
  }

  /**
   * Contacts, members and products are lists, of which the first entry is shown; the application
   * form sends exactly one of each. A missing or empty list leaves its section out. Indicators are
   * all shown, each in a section with the same header, hence the numbered keys "指标 0", "指标 1" and
   * so on.
   */
  private renderPeople({ Contacts, Members, Products, ProductIndex }: CheckInApplication) {
    const [contact] = Contacts ?? []
    const [founder] = Members ?? []
    const [product] = Products ?? []
    return (
      <>
        {contact &&
          renderSection('联系人信息', [
            ['联系人', contact.ContactName],
            ['手机号', contact.Mobile],
          ])}
        {founder &&
          renderSection('创始人信息', [
            ['创始人', founder.ContactName],
            ['职位', founder.Position],
            ['主要履历', founder.Resume],
          ])}
        {product &&
          renderSection('产品信息', [
            ['产品亮点', product.ProductAdvantage],
            ['市场规模', product.MarketSize],
          ])}
        {(ProductIndex ?? []).map(({ Title, Count, Date }, i) =>
          renderSection(
            '产品指标',
            [
              ['指标名称', Title],
              ['指标数据', Count],
              ['日期', formatDate(Date)],
            ],
            `指标 ${i}`,
          ),
        )}
      </>
    )
  }

  /**
   * Without a record or an amount there is no section at all. The kind of investor is derived from
   * the name: the form sends an empty one unless an institution was chosen.
   */
  private renderFinancing({ FinancingRecords }: CheckInApplication) {
    const [record] = FinancingRecords ?? []
    if (!record?.FinancingAmount) return null
    const rows: Rows = [
      ['投资主体', record.Investor ? '机构' : '个人'],
      ['融资金额', record.FinancingAmount],
      ['融资时间', formatDate(record.FinancingTime)],
    ]
    // Inserted at position 1 without removing anything, so the name stands between the kind of
    // investor and the amount: four rows instead of three.
    if (record.Investor) rows.splice(1, 0, ['机构名称', record.Investor])
    return renderSection('融资信息', rows)
  }
}

export default template(MyCheckInDetailPage, 'myCheckInDetail')
