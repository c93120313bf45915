/*
 * Shows the products of one institution in two tabs, those on the shelf and those off it, and
 * moves them from one to the other. The chosen tab is `isValid` in the state of the `productList`
 * model; `load` doesn't pass it on, so it has to be set before the list is asked for. The figures
 * in the tabs are read apart from the rows, and after a move both are fetched again.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { TrackingEvents } from '@/components/tracking'
import { alert, Button, formatDateTime, ListComponent, setEventWithLabel, Tabs, template } from '@/corekit'
import type { ServiceProduct } from '@/services/serviceProduct'
import { MarketCard } from '../MarketCard'
import { priceText } from '../price'
import { TypeTags } from '../TypeTags'
import './product-shelf.css'
import { NoInstitution } from './NoInstitution'
import './productList.model'

const SHOWN_TYPES = 3

/** What the person's institution offers. Products are put on the shelf and taken off it here. */
class ServiceProductListPage extends ListComponent.Base<'productList'> {
  override headerContent = '产品发布'
  override needsSignIn = true
  override bodyClass = 'tabs-auto'
  /**
   * Read once when the page is created; the list, the counts and the link to the form all use this
   * same id.
   */
  private readonly institutionID = this.props.match.params.institutionID ?? ''

  override componentDidMount() {
    // The list opens with the products on the shelf, so this is the event that choosing the first
    // tab sends.
    setEventWithLabel(TrackingEvents.onShelfProductBrowse)
    this.load(1)
    this.countOthers()
  }

  override refresh() {
    this.reloadBoth()
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getProductList', InstitutionID: this.institutionID, pageIndex, pages })
  }

  /** Without it a tab says 0. */
  private countOthers() {
    this.dispatch({ type: 'countOthers', InstitutionID: this.institutionID, fail: () => undefined })
  }

  /**
   * A move takes a row out of this tab and adds one to the other, so the rows alone wouldn't bring
   * both figures up to date.
   */
  private reloadBoth() {
    this.reload()
    this.countOthers()
  }

  private chooseTab(index: number) {
    const isValid = index === 0
    setEventWithLabel(isValid ? TrackingEvents.onShelfProductBrowse : TrackingEvents.offShelfProductBrowse)
    // The old rows aren't of this kind.
    this.input({ isValid, Items: undefined, CurrentPage: undefined, hasMore: false })
    // Has to follow the input above, or the request would be made for the tab that was just left.
    this.load(1)
  }

  private moveProduct(product: ServiceProduct) {
    // The action is the opposite of where the product is now: one on the shelf is offered 下架.
    const action = product.IsValid ? '下架' : '上架'
    setEventWithLabel(product.IsValid ? TrackingEvents.offShelfProduct : TrackingEvents.onShelfProduct)
    // Runs only when the person confirms. The row isn't changed on the spot; the callback reloads
    // the list and the counts.
    const move = () => this.dispatch({ type: 'serviceProductValid', product, callback: () => this.reloadBoth() })
    alert(`${action}提示`, `您确定要${action}？`, [{ text: '取消' }, { text: '确认', onPress: move }])
  }

  override renderHeaderRight() {
    // While it is unknown whether the person acts for the institution, the icon is shown; only a
    // definite false takes it away.
    if (this.props.state.isOwn === false) return null
    const add = () => this.goTo(`productadd?institutionID=${this.institutionID}`)
    return <BarIcon name="plus" label="新增服务产品" onClick={add} />
  }

  override renderItemsContent(product: ServiceProduct) {
    // ValidTime serves both tabs: the row labels it as the time of going on or off the shelf,
    // depending on IsValid.
    const { ID, ProductName, ServiceCatalogueNames, IsValid, ValidTime, ApplyNumber = 0 } = product
    return (
      <div className="card product-shelf">
        <MarketCard isRow picture={this.props.state.covers?.[ID]} name={ProductName}>
          <TypeTags names={ServiceCatalogueNames} most={SHOWN_TYPES} rest="dots" />
          <div className="market-card-foot">
            <strong className="market-card-price">{priceText(product, 'own')}</strong>
            <Button
              size="small"
              {...(!IsValid && { color: 'primary', fill: 'outline' })}
              onClick={() => this.moveProduct(product)}
            >
              {IsValid ? '下架' : '上架'}
            </Button>
          </div>
        </MarketCard>
        <footer className="caption">
          <span>
            {IsValid ? '上架时间: ' : '下架时间: '}
            {formatDateTime(ValidTime)}
          </span>
          <span>申请量：{ApplyNumber}次</span>
        </footer>
      </div>
    )
  }

  override renderBody() {
    // Until the totals have been read, the tabs say 0.
    const { validTotal = 0, unvalidTotal = 0, isOwn } = this.props.state
    if (isOwn === false) return <NoInstitution />
    const tabs = [{ title: `已上架（${validTotal}）` }, { title: `已下架（${unvalidTotal}）` }]
    return (
      <>
        <Tabs tabs={tabs} onChange={index => this.chooseTab(index)} />
        <div>{this.getListView()}</div>
      </>
    )
  }
}

export default template(ServiceProductListPage, 'productList')
