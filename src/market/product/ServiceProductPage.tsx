/*
 * Lists the products of a park under a bar of three menus that narrow and sort them. The choices
 * live in the state of the `product` model, and getProductList builds its query from there, so a
 * choice must be put in with `input` before the list is asked for. The search text isn't part of
 * that state: the page sends it along with every request. Which menu stands open concerns the page
 * alone and is kept in its own state.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { TrackingEvents } from '@/components/tracking'
import { browser, isAuth, ListComponent, MenuBar, NavigationBar, setEventWithLabel, template, toast } from '@/corekit'
import type { ServiceProduct } from '@/services/serviceProduct'
import { trackType } from '../serviceTypes'
import { choose, groupTag, MarketFilter, menuTitle, type ProductChoice } from './filters'
import './product.model'
import { ProductRow } from './ProductRow'

const OPENING_EVENTS = [
  TrackingEvents.productCompanyRegistered,
  TrackingEvents.productFiscalTaxationService,
  TrackingEvents.productLegalServices,
  TrackingEvents.productManpowerTraining,
  TrackingEvents.productITservices,
  TrackingEvents.productBrandCreativity,
  TrackingEvents.productIntellectualPropertyRights,
  TrackingEvents.productOther,
]

/**
 * `key` is the field of the model's state that holds the menu's value. With `as const` it stays a
 * literal type, so `state[key]` below is checked against the fields of ProductChoice.
 */
const MENUS = [
  { menu: MarketFilter.ServiceType, key: 'csfwId', event: TrackingEvents.productServiceTypeFiltering },
  { menu: MarketFilter.IntelligenceSort, key: 'orderById', event: TrackingEvents.productIntelligentAortFiltering },
  { menu: MarketFilter.chargType, key: 'sflxid', event: TrackingEvents.productChargeType },
] as const

const SHOWN_TYPES = 3

const showMessage = (errmsg: string) => toast.fail(errmsg)

/** The products that the park's institutions offer. */
class ServiceProductPage extends ListComponent.Base<'product'> {
  override headerContent = '服务产品'
  override barShadow = true
  override state: { open?: string } = {}
  /** The search text that the list was opened with. */
  private readonly key = this.getSearchParam('key')
  private area: HTMLElement | null = null

  override componentDidMount() {
    const { tagId } = this.props.match.params
    trackType(tagId, OPENING_EVENTS)
    // Tag ids are numbers, the address gives text. A missing or unreadable tagId becomes NaN,
    // which `|| ''` turns into the value that stands for all types. This comes before load, whose
    // query reads csfwId from the state.
    this.input({ csfwId: Number(tagId) || '' })
    this.load(1)
    this.loadTags()
  }

  override refresh() {
    this.reload()
    this.loadTags()
  }

  /** Without them, the products can still be sorted. */
  private loadTags() {
    // Tags that are there aren't read again. After a failure they stay undefined, so the next
    // refresh or tap on a menu tries once more.
    if (!this.props.state.tags) this.dispatch({ type: 'getTags', fail: () => undefined })
  }

  override load(PageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getProductList', PageIndex, pages, key: this.key })
  }

  override refScroll(area: HTMLElement | null) {
    this.area = area
  }

  private change(choice: ProductChoice) {
    this.input(choice)
    // The new choice starts again at page 1, so the rows are shown from the top. Before the area
    // is mounted there is nothing to scroll.
    this.area?.scrollTo(0, 0)
    this.dispatch({ type: 'getProductList', PageIndex: 1, key: this.key, fail: showMessage })
  }

  private toggleMenu(open: string | undefined) {
    this.setState({ open })
  }

  private search() {
    this.toggleMenu(undefined)
    // The search gets the service type that is chosen now, not the one in the address.
    this.goTo('search', this.props.state.csfwId)
  }

  private openProduct({ ID }: ServiceProduct) {
    this.goTo(isAuth() ? `productdetail/${ID}` : 'login')
  }

  /** On phones with a back key, the arrow closes an open menu as that key does. */
  override renderHeaderLeft() {
    const isMenuFirst = browser.versions.android && this.state.open !== undefined
    return <NavigationBar.Back onBack={() => (isMenuFirst ? this.toggleMenu(undefined) : this.goBack())} />
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="搜索" onClick={() => this.search()} />
  }

  override renderHeader() {
    const { state } = this.props
    return (
      <>
        {super.renderHeader()}
        <MenuBar
          open={this.state.open}
          onOpen={open => this.toggleMenu(open)}
          menus={MENUS.map(({ menu, key, event }) => ({
            key,
            title: menuTitle(menu, state, state.tags),
            options: groupTag(menu, state.tags),
            value: state[key],
            onTap: () => {
              setEventWithLabel(event)
              this.loadTags()
            },
            // `choose` wants a list, since the cities have two levels; these menus give one value.
            // Picking 2 in the sorting menu yields { orderById: 2 } and leaves the other menus out
            // of it.
            onChoose: value => this.change(choose(menu, [value])),
          }))}
        />
      </>
    )
  }

  override renderItemsContent(product: ServiceProduct) {
    return (
      <ProductRow
        product={product}
        types={SHOWN_TYPES}
        picture={this.props.state.covers?.[product.ID]}
        onOpen={() => this.openProduct(product)}
      />
    )
  }
}

export default template(ServiceProductPage, 'product')
