/*
 * Shows one entered institution read-only, with its review status, its fields and its pictures. On
 * mount the id of the page starts separate loads for the record and the pictures, and renderBody
 * puts together whatever has arrived in the state. The company, contact and applicant helpers turn
 * the flat record into label and value pairs, which FieldList draws as cards.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { Icon } from '@/components/icon/Icon'
import { parkReviewTabs, TabStatusTag } from '@/components/tag/statusTabs'
import { formatDate, formatFormalDate, ListPlaceholder, Row, template, ViewComponent } from '@/corekit'
import type { Organization } from '@/services/institution'
import { Introduction } from '../Sections'
import './join.css'
import './myMarketInDetail.model'

/**
 * Within one list the labels must differ, since FieldList uses them as React keys. 手机号码 may occur
 * for both the contact and the applicant because these are drawn as two lists.
 */
type Fields = [label: string, value: string | undefined][]

const company = (row: Organization): Fields => [
  ['服务类别', row.ServiceCatalogueNames],
  ['公司简称', row.OrganizationAbbr],
  ['成立时间', formatDate(row.RegistDate)],
  ['社会信用码', row.BusinessCode],
  ['纳税识别号', row.StateTaxCode],
]

const contact = (row: Organization): Fields => [
  ['公司联系人', row.ContactPerson],
  ['手机号码', row.Mobile],
  ['固定电话', row.Tel],
  ['电子邮箱', row.Email],
  ['公司地址', row.Address],
  ['公司网站', row.Website],
  ['微信公众号', row.OfficialAccount],
  ['微博', row.MicroBlog],
]

/**
 * The applicant's number is ApplyMobile; Mobile on the same record is the number of the company's
 * contact.
 */
const applicant = (row: Organization): Fields => [
  ['姓名', row.Inputer],
  ['手机号码', row.ApplyMobile],
]

const FieldList = ({ header, fields }: { header: string; fields: Fields }) => (
  <List mode="card" header={header}>
    {fields.map(([label, value]) => (
      <Row key={label} label={label} value={value ?? ''} />
    ))}
  </List>
)

/** An institution as it was entered, and how its review stands. Messages open it, too. */
class MyMarketInDetailPage extends ViewComponent.Base<'myMarketInDetail'> {
  override headerContent = '入驻详情'

  override componentDidMount() {
    const id = this.recordID()
    this.dispatch({ type: 'getMyMarketInDetail', data: id })
    const pictures = { BindTableName: 'KXInstitution', BindTableID: id }
    // The pictures are an extra: their failure gets a handler of its own that does nothing, and
    // the record is loaded by a separate dispatch.
    this.dispatch({ type: 'getMyMarketInPicture', data: pictures, fail: () => undefined })
    this.loadAttach(id)
  }

  protected override hasContent() {
    // Waits for the record alone. Pictures that come later add their card then.
    return this.props.state.myMarketInDetail !== undefined
  }

  override renderBody() {
    // pictureData just decides whether the picture card appears; its entries aren't handed to
    // ImageUpload. Without a row, as in an answer that has no Organization, the placeholder stays.
    const { myMarketInDetail, realName, pictureData } = this.props.state
    const row = myMarketInDetail?.Organization
    if (!row) return <ListPlaceholder />
    return (
      <>
        <section className="card join-head">
          <div>
            <h2 className="detail-title two-lines">{row.OrganizationName}</h2>
            <TabStatusTag tabs={parkReviewTabs} status={row.Status} />
          </div>
          <p className="caption">
            <span>
              <Icon name="clock" size={16} />
              {formatFormalDate(row.InputTime)}
            </span>
            <span>
              <Icon name="user-circle" size={16} />
              {realName}
            </span>
          </p>
        </section>
        <FieldList header="基本信息" fields={company(row)} />
        {row.Summary && (
          <List mode="card" header="公司简介">
            <Introduction html={row.Summary} />
          </List>
        )}
        <FieldList header="其他信息" fields={contact(row)} />
        <FieldList header="申请人信息" fields={applicant(row)} />
        {pictureData?.length ? (
          <List mode="card" header="相关图片">
            <div className="join-pictures">
              <ImageUpload tableName="KXInstitution" readonly />
            </div>
          </List>
        ) : null}
      </>
    )
  }
}

export default template(MyMarketInDetailPage, 'myMarketInDetail')
