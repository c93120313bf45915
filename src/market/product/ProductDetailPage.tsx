/*
 * Shows a product of an institution, with its pictures, price and contact, and lets the reader
 * share it, call about it or apply for it. The id from the route starts initPage on mount, and the
 * sections draw from the state as its parts arrive. The product itself decides what can be done:
 * until it is there, and when it no longer exists, neither the share button nor the footer is
 * drawn. The footer hands its taps back to consult() and apply() here.
 */
import { List } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { PhoneRow } from '@/components/PhoneRow'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { sharePage } from '@/components/share/sharePage'
import { TrackingEvents } from '@/components/tracking'
import {
  Carousel,
  ImageAuto,
  isAuth,
  ListPlaceholder,
  NoData,
  pageAddress,
  Pending,
  resolveRequestParams,
  Row,
  setEventWithLabel,
  Tabs,
  template,
  ViewComponent,
} from '@/corekit'
import type { ServiceProduct } from '@/services/serviceProduct'
import { offerCall } from '../consult'
import DetailFootPage from '../DetailFootPage'
import { priceText } from '../price'
import { Introduction } from '../Sections'
import { shortCount } from '../shortCount'
import './product-detail.css'
import './productDetail.model'

const SHARE_EVENTS = {
  share: TrackingEvents.productDetailShare,
  channels: {
    qq: TrackingEvents.productDetailQQShare,
    weixin: TrackingEvents.productDetailWeChatShare,
    weibo: TrackingEvents.productDetailWeiboShare,
    qqspace: TrackingEvents.productDetailSpaceShare,
  },
}

const SLIDE_TIME = 4000

/** A product of an institution. Everybody can apply for it, signed in or not. */
class ProductDetailPage extends ViewComponent.Base<'productDetail'> {
  override headerContent = '产品详情'
  override barShadow = 'theme-white' as const
  /**
   * Taken when the instance is created, and loaded once on mount. Another product therefore needs
   * a new instance of the page.
   */
  private readonly id = this.props.match.params.id ?? ''

  override componentDidMount() {
    this.dispatch({ type: 'initPage', data: { id: this.id } })
  }

  protected override hasContent() {
    // Null passes on purpose: it means that the product is gone, and renderBody has a text for
    // that.
    return this.props.state.detail !== undefined
  }

  /**
   * Feeds both the messenger menus and the share button, so the two offer the same title, text and
   * picture. The picture is undefined until the list of them has come, or when it is empty.
   */
  private shareContent({ ProductName, Summary }: ServiceProduct) {
    return { title: ProductName, desc: Summary, picture: this.props.state.pictures?.[0] }
  }

  private share(product: ServiceProduct) {
    // Sharing is the one action here that asks for a sign-in. After the login the person has to
    // tap again, as nothing remembers the wish to share.
    if (!isAuth()) return this.goTo('login')
    sharePage(this.shareContent(product), SHARE_EVENTS, 'thirdshare')
  }

  private consult({ Mobile }: ServiceProduct) {
    setEventWithLabel(TrackingEvents.productServiceConsulting)
    offerCall(Mobile)
    // The inquiry is counted without waiting for what comes of the offered call.
    return this.dispatch({ type: 'setInquiries', institutionID: this.id })
  }

  private apply({ ID, InputerID, ProductName, ServiceCatalogueNames }: ServiceProduct) {
    setEventWithLabel(TrackingEvents.productServiceApplication)
    // Whoever entered the product becomes the PrincipalUserID of the request, and table name and
    // id bind it to the product. The form receives all of this through the query of its address.
    const { query } = resolveRequestParams({
      PrincipalUserID: InputerID,
      BindTableName: 'KXServiceProduct',
      BindTableID: ID,
      SSCP: ProductName,
      FWLB: ServiceCatalogueNames,
    })
    this.goTo(`create/fuwcp?${query}`)
  }

  override renderHeaderRight() {
    const { detail } = this.props.state
    // No button before the product has loaded, as there would be nothing to share, nor on a page
    // that was itself opened as shared.
    if (!detail || pageAddress.isShared) return null
    return <BarIcon name="share-network" label="分享" onClick={() => this.share(detail)} />
  }

  override renderBody() {
    const { detail, marketDetail } = this.props.state
    // Undefined and null differ here: the first is still loading and gets the placeholder, the
    // second gets the text that the product doesn't exist. The institution's tab likewise shows
    // Pending just while marketDetail is undefined; a null one gives an introduction without text.
    if (!detail) return detail === null ? <NoData text="该产品不存在或已被删除" /> : <ListPlaceholder />
    const { ContactPerson, Mobile, Email, Summary } = detail
    return (
      <>
        <MessengerMenus {...this.shareContent(detail)} />
        {this.renderHead(detail)}
        <List mode="card" header="联系信息">
          <Row label="联系人" extra={ContactPerson} />
          <PhoneRow label="联系电话" number={Mobile} />
          <Row label="电子邮箱" extra={Email} />
        </List>
        <section className="card market-tabs">
          <Tabs
            onChange={index => index === 1 && setEventWithLabel(TrackingEvents.productView)}
            tabs={[
              { title: '产品详情', content: <Introduction html={Summary} /> },
              {
                title: '机构信息',
                content:
                  marketDetail === undefined ? (
                    <Pending />
                  ) : (
                    <Introduction html={marketDetail?.Organization?.Summary} />
                  ),
              },
            ]}
          />
        </section>
      </>
    )
  }

  private renderHead(product: ServiceProduct) {
    const { pictures } = this.props.state
    // In the detail form a range without a unit gives an empty text, and the price line is then
    // left out. With 100, 500 and 元/次 it reads "100-500", two no-break spaces and "元/次"; a free
    // product gives "免费" whatever its range.
    const price = priceText(product, 'detail')
    return (
      <section className="card product-head">
        {pictures?.length ? (
          <Carousel className="product-pictures" autoplay={SLIDE_TIME} endless>
            {pictures.map(path => (
              <ImageAuto key={path} path={path} />
            ))}
          </Carousel>
        ) : null}
        <h2 className="detail-title two-lines">{product.ProductName}</h2>
        {price && <strong>{price}</strong>}
        <p className="caption">
          <span>{product.ServiceObjectNames}</span>
          <span>{shortCount(product.ApplyNumber)}人申请</span>
        </p>
      </section>
    )
  }

  override renderFooter() {
    const { detail } = this.props.state
    // The footer needs the product's name and passes the product to both actions, so it waits for
    // the record.
    if (!detail) return null
    return this.renderEmbeddedView(DetailFootPage, {
      table: 'KXServiceProduct',
      id: this.id,
      name: detail.ProductName,
      collected: TrackingEvents.productCollectionAervice,
      // Both callbacks hold the product of this render, so they act on what the reader sees.
      onConsult: () => detail && this.consult(detail),
      onApply: () => detail && this.apply(detail),
    })
  }
}

export default template(ProductDetailPage, 'productDetail')
