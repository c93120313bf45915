import type { ServiceProduct } from '@/services/serviceProduct'
import { MarketCard } from '../MarketCard'
import { priceText } from '../price'
import { TypeTags } from '../TypeTags'

interface ProductRowProps {
  product: ServiceProduct
  picture: string | undefined
  onOpen: () => void
  /** How many service types are shown; all if absent. */
  types?: number
  /** Beside the price: how many have applied. */
  hasFigures?: boolean
  isRow?: boolean
}

/** A product of a list; the whole row opens it. */
export const ProductRow = ({ product, types, hasFigures, ...card }: ProductRowProps) => (
  <MarketCard name={product.ProductName} {...card}>
    <TypeTags names={product.ServiceCatalogueNames} most={types} />
    <div className="market-card-foot">
      <strong className="market-card-price">{priceText(product, 'row')}</strong>
      {hasFigures && <span>{product.ApplyNumber ?? 0}人申请</span>}
    </div>
  </MarketCard>
)
