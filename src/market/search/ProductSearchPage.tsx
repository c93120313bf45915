import { TrackingEvents } from 'components/tracking'
import { template } from 'corekit'
import type { ServiceProduct } from 'services/serviceProduct'
import { pictureOf } from '../pictures'
import { ProductRow } from '../product/ProductRow'
import './productSearch.model'
import { SearchPage } from './SearchPage'

class ProductSearchPage extends SearchPage {
  override headerContent = '服务产品'
  override searchEvent = TrackingEvents.productSearch

  override ask(wanted: { key: string; PageIndex: number; pages?: number }) {
    return this.dispatch({ type: 'getProductList', wanted: { type: this.type, ...wanted } })
  }

  override renderItemsContent(product: ServiceProduct) {
    return (
      <ProductRow
        product={product}
        picture={pictureOf('KXServiceProduct', product.ID)}
        onOpen={() => this.goTo(`productdetail/${product.ID}`)}
      />
    )
  }
}

export default template(ProductSearchPage, 'productSearch')
