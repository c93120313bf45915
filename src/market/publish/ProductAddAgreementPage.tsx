import { HtmlContent, template, ViewComponent } from '@/corekit'
import './product-add.css'
import './productAdd.model'

/** What the publisher of a product agrees to. The form beneath has asked for it. */
class ProductAddAgreementPage extends ViewComponent.Base<'productAdd'> {
  static override readonly isFurtherStep = true
  override headerContent = '服务机构入驻协议'
  override bodyClass = 'white-bg'

  override renderBody() {
    const { agreementConfig } = this.props.state
    return agreementConfig && <HtmlContent className="product-agreement" html={agreementConfig.Agree} />
  }
}

export default template(ProductAddAgreementPage, 'productAdd')
