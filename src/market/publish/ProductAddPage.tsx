/*
 * The form with which a person publishes a product for the institution named in the address.
 * Mounting dispatches initPage, which fills the `productAdd` state with the institution, the
 * agreement and the dictionaries. The fields write to that same state through `change`, and
 * addProduct gathers the product from it, so `send` passes no values along. Somebody who doesn't
 * act for the institution gets a notice in place of the form, and no footer.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { ContactInfoForm, PickerRow, RequestFormPage, SubmitBar, type Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { Checkbox, InputRow, Row, template, TextAreaRow, Validators, type Id, type StateOf } from '@/corekit'
import { splitNames } from '../serviceTypes'
import { NoInstitution } from './NoInstitution'
import { PriceRow } from './PriceRow'
import './product-add.css'
import './productAdd.model'

const { required, cellphone, email } = Validators
const MOST_CHARACTERS = 1500

/** Puts a new product of the person's institution on the shelf. */
class ProductAddPage extends RequestFormPage<'productAdd'> {
  override headerContent = '新增服务产品'
  override needsSignIn = true
  override sentText = '服务产品新增成功'
  override sentSeconds = 1
  override sentEvent = TrackingEvents.addProduct

  override componentDidMount() {
    const institutionID = this.props.match.params.institutionID ?? ''
    this.dispatch({ type: 'initPage', data: { institutionID } })
  }

  /** This form is left without a question. */
  override change(data: Partial<StateOf<'productAdd'>>) {
    this.input(data)
  }

  /** What else it shows can't be published without the institution. */
  protected override hasContent() {
    // The footer asks this too: until the institution is in the state, SubmitBar gets a false
    // `isAgree`, even with the box ticked.
    return this.props.state.institution !== undefined
  }

  /**
   * Each entry holds a value, its label and the validators for it. The charge mode stands for the
   * whole price: PriceRow hands over its draft only when priceFault has no objection, so the
   * amounts and the unit aren't checked again here.
   */
  override rules(): Check[] {
    const { state } = this.props
    return [
      [state.ProductName, '产品名称', required],
      [state.chosenCatalogue, '服务类型', required],
      [state.chosenObject, '服务对象', required],
      [state.chosenChargeMode, '服务价格', required],
      [state.hasLogo, '产品logo', required],
      [state.contactName, '姓名', required],
      [state.contactMobile, '手机号码', required, cellphone],
      [state.contactEmail, '电子邮箱', required, email],
      [state.isAgree, '需要同意并勾选入驻协议', Validators.requiredTrue],
    ]
  }

  override send(callback: (id: Id) => void) {
    return this.dispatch({ type: 'addProduct', callback })
  }

  private need(map: 'units' | 'objects' | 'catalogues') {
    // Only a dictionary that is still undefined is asked for, as after a failed read. One that
    // came back without tags is stored as an empty list and counts as present.
    if (!this.props.state[map]) this.dispatch({ type: 'getTag', map })
  }

  /** Only the types that the institution itself has. */
  private get catalogues() {
    const { institution, catalogues } = this.props.state
    const own = splitNames(institution?.Organization.ServiceCatalogueNames)
    // Undefined until the dictionary has come, which differs from an institution without types.
    // The institution's names set the order, and a name that the dictionary lacks is dropped: with
    // A and B of its own and a dictionary of B and C, only B is offered.
    return catalogues && own.flatMap(name => catalogues.filter(({ TagName }) => TagName === name))
  }

  override renderBody() {
    const { state } = this.props
    // Compared with false on purpose: undefined means that it isn't known yet, and the form may
    // already be filled in while that is being read.
    if (state.isOwn === false) return <NoInstitution />
    return (
      <>
        <List mode="card" header="基本信息">
          <InputRow label="产品名称" required placeholder="请输入产品名称（必填）" {...this.field('ProductName')} />
          <PickerRow
            isMultiselect
            label="服务类型"
            placeholder="请选择服务类型(必选)"
            options={this.catalogues}
            onOpen={() => this.need('catalogues')}
            value={state.chosenCatalogue}
            // A later choice takes the place of the earlier one.
            onChange={tags => this.change({ chosenCatalogue: tags.slice(-1) })}
          />
          <PickerRow
            isMultiselect
            label="服务对象"
            placeholder="请选择服务对象(必选)"
            options={state.objects}
            onOpen={() => this.need('objects')}
            value={state.chosenObject}
            onChange={chosenObject => this.change({ chosenObject })}
          />
          <PriceRow
            value={state}
            units={state.units}
            onOpen={() => this.need('units')}
            onChange={price => this.change(price)}
          />
          <Row label="产品logo" required>
            <ImageUpload
              tableName="KXServiceProduct"
              fileSuccess={files => this.change({ hasLogo: files.length > 0 })}
            />
          </Row>
        </List>
        <List mode="card" header="产品详情">
          <TextAreaRow placeholder="请输入产品详情" maxLength={MOST_CHARACTERS} {...this.field('Summary')} />
        </List>
        <ContactInfoForm state={state} onChange={contact => this.change(contact)} />
        <Checkbox className="product-consent" checked={state.isAgree} onChange={isAgree => this.change({ isAgree })}>
          我已阅读并同意
          <a role="link" tabIndex={0} onClick={() => this.goTo('productaddagree')}>
            《企业服务平台机构入驻协议》
          </a>
        </Checkbox>
      </>
    )
  }

  override renderFooter() {
    // Follows the same test as the body, so that no submit bar stands under the notice.
    if (this.props.state.isOwn === false) return null
    return <SubmitBar isAgree={this.props.state.isAgree && this.hasContent()} submit={() => this.submit()} />
  }
}

export default template(ProductAddPage, 'productAdd')
