/*
 * Sends an application for one product. The page that opened it hands over the service type as
 * location state, which goes into the store as tag; on sending, commitForm reads the contact data
 * from that store, while this class adds the product binding and the names.
 */
import { Row, template, type Id } from '@/corekit'
import { DirectApplyPage } from './DirectApplyPage'
import './productApply.model'

/** Applies for a product. Its service type comes from the page that opened this one, and can't be changed. */
class ProductApplyPage extends DirectApplyPage {
  override readonly code = 'fuwcp'

  override componentDidMount() {
    const type = this.props.location.state as string | undefined
    // Without location state the tag is left alone, and the row shows its placeholder.
    if (type) this.input({ tag: { TagName: type } })
    this.dispatch({ type: 'getCurrentMember' })
  }

  override send(callback: (id: Id) => void) {
    const { id = '', ProductName, InstitutionName } = this.props.match.params
    // A name that is undefined drops out when commitForm turns names into JSON.
    return this.dispatch({
      type: 'commitForm',
      code: this.code,
      BindTableName: 'KXServiceProduct',
      BindTableID: id,
      names: { 服务类型: this.props.state.tag?.TagName, 公司名称: InstitutionName, 服务产品: ProductName },
      callback,
    })
  }

  override renderType() {
    const { tag } = this.props.state
    return (
      <Row
        label="服务类型"
        placeholder="请选择服务类型(必选)"
        value={tag?.TagName}
        arrow={false}
        onClick={() => this.change({})}
      />
    )
  }
}

export default template(ProductApplyPage, 'productApply')
