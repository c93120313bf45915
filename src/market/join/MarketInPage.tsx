/*
 * Draws the form by which a company applies to be a service institution, and says what must be
 * filled in before it is sent. The values live in the marketIn state: inputs write there through
 * field() and change(), rules() reads them from there, and send() lets the model build the request
 * from the same state. The service types and cities are loaded on mount, since the pickers take
 * their options from them.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { buildTagTree, ContactInfoForm, PickerRow, RequestFormPage, type Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import {
  DatePicker,
  formatDate,
  InputRow,
  Picker,
  Row,
  setEventWithLabel,
  template,
  TextAreaRow,
  Validators,
  type Id,
  type InputRowProps,
} from '@/corekit'
import './marketIn.model'
import type { TypedFields } from './marketIn.model'

const { required, cellphone, email } = Validators

/**
 * The key is limited to TypedFields, so a row can be bound to nothing but a one-line text of the
 * state. A new row needs its key there first.
 */
type Field = [key: keyof TypedFields, label: string, isRequired?: boolean, type?: InputRowProps['type']]

const NAMES: Field[] = [
  ['organizationName', '公司名称', true],
  ['organizationAbbr', '公司简称', true],
]
const CODES: Field[] = [
  ['businessCode', '社会信用码'],
  ['stateTaxCode', '纳税识别号'],
]
const CONTACT: Field[] = [
  ['contactPerson', '公司联系人', true],
  ['mobile', '手机号码', true, 'phone'],
  ['tel', '固定电话', false, 'number'],
  ['email', '电子邮箱', true],
  ['address', '公司地址', true],
  ['website', '公司网站'],
  ['officialAccount', '微信公众号'],
  ['microBlog', '微博'],
]

/**
 * The customType under which each picture is filed. The three uploads share one table name, so
 * these numbers are what tells them apart. The 3 must stay equal to QUALIFICATIONS in
 * marketDetail.model, which reads the qualifications back by it.
 */
const PICTURES = { logo: 0, qualification: 3, licence: 2 }
const EARLIEST = '1700-01-01'

/** Enters a company as a service institution of the park, with its pictures. */
class MarketInPage extends RequestFormPage<'marketIn'> {
  override headerContent = '服务机构入驻'
  override needsSignIn = 'at once' as const
  override sentEvent = TrackingEvents.submitMarketInApplication

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.marketInBrowse)
    this.load()
  }

  private load() {
    this.dispatch({ type: 'getMarketInInitMsg' })
  }

  /** Without the service types nothing can be sent. */
  protected override hasContent() {
    // An empty list of types counts as content, since just undefined means that they haven't come.
    // With isEdit set the form shows even without them.
    return this.props.state.marketInTags !== undefined || this.props.state.isEdit
  }

  override ownRequests() {
    return { path: 'myMarketIn' }
  }

  /**
   * Each entry holds a value, the name of the field and the checks for it. The company's contact
   * and the applicant are separate people here: mobile belongs to the first, contactMobile to the
   * second. The type is checked by its TagName, which is undefined until a tag has been picked.
   */
  override rules(): Check[] {
    const { state } = this.props
    return [
      [state.organizationName, '公司名称', required],
      [state.typeTag?.TagName, '服务类别', required],
      [state.contactPerson, '公司联系人', required],
      [state.mobile, '公司联系人手机号', required, cellphone],
      [state.email, '公司邮箱', required, email],
      [state.address, '公司地址', required],
      [state.contactName, '联系人姓名', required],
      [state.contactMobile, '联系人手机号', required, cellphone],
    ]
  }

  override send(callback: (id: Id) => void) {
    // The model calls back with the new id after the post has resolved, so a failed post yields no
    // id.
    return this.dispatch({ type: 'commitFrom', callback })
  }

  /**
   * The required flag does no more than extend the placeholder: 'mobile' with the label 手机号码 gets
   * "请输入手机号码(必填)". What is checked before sending stands in rules(), so a field that becomes
   * required has to be changed in both places.
   */
  private renderFields(fields: readonly Field[]) {
    return fields.map(([key, label, isRequired, type]) => (
      <InputRow
        key={key}
        label={label}
        type={type}
        placeholder={`请输入${label}${isRequired ? '(必填)' : ''}`}
        {...this.field(key)}
      />
    ))
  }

  /** Bound to the institution once it exists. */
  private renderPicture(label: string, customType: number) {
    return (
      <Row label={label}>
        <ImageUpload
          tableName="KXInstitution"
          customType={customType}
          fileNumLimit={1}
          fileSuccess={() => this.change({})}
        />
      </Row>
    )
  }

  override renderBody() {
    const { state } = this.props
    return (
      <>
        <List mode="card" header="基本信息">
          {this.renderFields(NAMES)}
          <PickerRow
            label="服务类别"
            placeholder="请选择服务类别(必选)"
            options={state.marketInTags}
            value={state.typeTag}
            onOpen={() => {
              this.change({})
              // The types can still be missing here when isEdit alone let the form show, so
              // opening the picker asks for them again. What has been typed as the applicant's
              // name and number survives that load.
              if (!state.marketInTags) this.load()
            }}
            onChange={typeTag => this.change({ typeTag })}
          />
          {this.renderCity()}
          {this.renderPicture('公司logo', PICTURES.logo)}
          {this.renderPicture('公司资质', PICTURES.qualification)}
        </List>
        <List mode="card" header="注册信息">
          <DatePicker
            title="成立时间"
            min={EARLIEST}
            max={new Date()}
            value={state.registDate}
            onOk={date => this.change({ registDate: formatDate(date) })}
          >
            {trigger => <Row label="成立时间" placeholder="请选择成立时间" {...trigger} />}
          </DatePicker>
          {this.renderFields(CODES)}
          {this.renderPicture('营业执照扫描件', PICTURES.licence)}
        </List>
        <List mode="card" header="公司介绍">
          <TextAreaRow grows rows={3} placeholder="请输入公司简介" {...this.field('summary')} />
        </List>
        <List mode="card" header="联系信息">
          {this.renderFields(CONTACT)}
        </List>
        <ContactInfoForm header="申请人信息" count={2} state={state} onChange={contact => this.change(contact)} />
      </>
    )
  }

  /**
   * The state keeps the chosen path as text: ids 3 and 27 are stored as "3,27" and split back into
   * [3, 27] for the picker, while their labels are joined with a dash. An empty choice is stored
   * as undefined, because splitting an empty text would give [0], an id that nobody chose.
   */
  private renderCity() {
    const { serviceCityTags, cityID } = this.props.state
    return (
      <Picker
        title="服务城市"
        options={buildTagTree(serviceCityTags ?? [], true)}
        value={cityID?.split(',').map(Number)}
        onOk={(ids, cities) =>
          this.change({ cityID: ids.join() || undefined, cityName: cities.map(({ label }) => label).join('-') })
        }
      >
        {trigger => <Row label="服务城市" placeholder="请选择服务城市" {...trigger} />}
      </Picker>
    )
  }
}

export default template(MarketInPage, 'marketIn')
