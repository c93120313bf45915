import type { Wanted } from '@/components/search/SearchPage'
import { TrackingEvents } from '@/components/tracking'
import { template } from '@/corekit'
import type { ServiceProduct } from '@/services/serviceProduct'
import { pictureOf } from '../pictures'
import { ProductRow } from '../product/ProductRow'
import './productSearch.model'
import { TypeSearchPage } from './TypeSearchPage'

class ProductSearchPage extends TypeSearchPage<'productSearch'> {
  override headerContent = '服务产品'
  override searchEvent = TrackingEvents.productSearch

  override ask(wanted: Wanted) {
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
