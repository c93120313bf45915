/*
 * Presents one institution with its pictures and products, and lets people share it, ask about it
 * or apply to it. Mounting dispatches initPage for the route's id, and everything shown is then
 * read from the marketDetail store. An undefined detail means that the answer is still to come; a
 * detail without an Organization means that there is no such institution. Body and footer both
 * follow this distinction, and the footer calls back into this class for the two actions.
 */
import { List } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { PhoneRow } from '@/components/PhoneRow'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { sharePage } from '@/components/share/sharePage'
import { TrackingEvents } from '@/components/tracking'
import {
  Pending,
  gotoMap,
  isAuth,
  ListPlaceholder,
  NoData,
  pageAddress,
  resolveRequestParams,
  Row,
  setEventWithLabel,
  Tabs,
  template,
  ViewComponent,
} from '@/corekit'
import type { Organization } from '@/services/institution'
import { offerCall } from '../consult'
import DetailFootPage from '../DetailFootPage'
import { pictureOf } from '../pictures'
import { ProductRow } from '../product/ProductRow'
import { CaptionedPictures, Introduction, WebsiteRow } from '../Sections'
import { InstitutionHead } from './InstitutionHead'
import './marketDetail.model'

const SHARE_EVENTS = {
  share: TrackingEvents.marketDetailShare,
  channels: {
    qq: TrackingEvents.marketDetailQQShare,
    weixin: TrackingEvents.marketDetailWeChatShare,
    weibo: TrackingEvents.marketDetailWeiboShare,
    qqspace: TrackingEvents.marketDetailSpaceShare,
  },
}

/** Of the tabs; the first one is open anyway. */
const TAB_EVENTS = [undefined, TrackingEvents.marketQualificationView, TrackingEvents.marketProductView]

/** A service institution: who it is, what it is qualified for, and what it offers. */
class MarketDetailPage extends ViewComponent.Base<'marketDetail'> {
  override headerContent = '机构详情'
  override barShadow = 'theme-white' as const
  private readonly id = this.props.match.params.id ?? ''

  override componentDidMount() {
    this.dispatch({ type: 'initPage', data: { id: this.id } })
  }

  /** An application sent from here counts. */
  override onReturn() {
    // Sends getMarketDetail rather than initPage, since only the figures in the institution's row
    // need renewing.
    this.dispatch({ type: 'getMarketDetail', data: this.id })
  }

  private get organization(): Organization | undefined {
    return this.props.state.detail?.Organization
  }

  /**
   * Tests detail, not organization: an answer without an Organization is content as well, and lets
   * the body say that the institution doesn't exist instead of showing the placeholder for good.
   */
  protected override hasContent() {
    return this.props.state.detail !== undefined
  }

  /**
   * Used by the messenger menus as well as the share button. The picture is the first of
   * pictureData, and undefined until one has come.
   */
  private shareContent({ OrganizationName, Summary }: Organization) {
    return { title: OrganizationName, desc: Summary, picture: this.props.state.pictureData?.[0]?.Url }
  }

  /**
   * The inquiry is counted whatever comes of the call: without a Mobile, offerCall only shows a
   * message, and setInquiries is dispatched all the same.
   */
  private consult({ Mobile }: Organization) {
    setEventWithLabel(TrackingEvents.marketServiceConsulting)
    offerCall(Mobile)
    return this.dispatch({ type: 'setInquiries', institutionID: this.id })
  }

  /** The application belongs to the institution, and whoever entered that sees to it. */
  private apply({ ID, Inputer, InputerID, OrganizationName, ServiceCatalogueNames }: Organization) {
    setEventWithLabel(TrackingEvents.marketServiceApplication)
    // The event above is sent before this check, so it also counts taps by people who are then
    // sent to sign in.
    if (!isAuth()) return this.goTo('login')
    // These values travel to the form in the query. The table named here is KXInstitutionApply,
    // not the KXInstitution under which the footer and the pictures know the same ID.
    const { query } = resolveRequestParams({
      PrincipalUser: Inputer,
      PrincipalUserID: InputerID,
      BindTableName: 'KXInstitutionApply',
      BindTableID: ID,
      SSJG: OrganizationName,
      FWLB: ServiceCatalogueNames,
    })
    this.goTo(`create/fuwsl?${query}`)
  }

  override renderHeaderRight() {
    const { organization } = this
    if (!organization || pageAddress.isShared) return null
    // The content is put together on the tap, not on rendering, so it takes the pictures that have
    // come by then.
    const share = () => sharePage(this.shareContent(organization), SHARE_EVENTS, 'thirdshare')
    return <BarIcon name="share-network" label="分享" onClick={share} />
  }

  /**
   * The tab index picks the event from TAB_EVENTS: 1 sends marketQualificationView, 2 sends
   * marketProductView, and 0 has none and is skipped. Tabs and events must therefore keep the same
   * order.
   */
  override renderBody() {
    const { organization } = this
    if (!organization) return this.hasContent() ? <NoData text="该机构不存在或已被删除" /> : <ListPlaceholder />
    return (
      <>
        <MessengerMenus {...this.shareContent(organization)} />
        <InstitutionHead organization={organization} />
        {this.renderContact(organization)}
        <section className="card market-tabs">
          <Tabs
            onChange={index => TAB_EVENTS[index] && setEventWithLabel(TAB_EVENTS[index])}
            tabs={[
              { title: '机构详情', content: <Introduction html={organization.Summary} /> },
              { title: '机构资质', content: <CaptionedPictures pictures={this.props.state.pictureData} /> },
              { title: '服务产品', content: this.renderProducts() },
            ]}
          />
        </section>
      </>
    )
  }

  /**
   * The address row opens the map only if there is an Address; otherwise it gets no click handler.
   */
  private renderContact({ OrganizationName = '', ContactPerson, Mobile, Address, Website }: Organization) {
    return (
      <List mode="card" header="联系信息">
        <Row label="联系人" extra={ContactPerson} />
        <PhoneRow label="联系电话" number={Mobile} />
        <Row
          label="公司地址"
          extra={Address}
          onClick={Address ? () => gotoMap(OrganizationName, Address) : undefined}
        />
        <WebsiteRow label="公司官网" address={Website} />
      </List>
    )
  }

  private renderProducts() {
    const { prodcts } = this.props.state
    // An undefined list is still loading and shows Pending, while an empty one has been read and
    // shows NoData.
    if (!prodcts?.length) return prodcts ? <NoData /> : <Pending />
    return prodcts.map(product => (
      <ProductRow
        key={product.ID}
        isRow
        hasFigures
        product={product}
        picture={pictureOf('KXServiceProduct', product.ID)}
        onOpen={() => this.goTo(`productdetail/${product.ID}`)}
      />
    ))
  }

  override renderFooter() {
    const { organization } = this
    // The footer goes only when the institution is known to be missing. While loading it is
    // already there, with an undefined name and callbacks that do nothing until the organization
    // has come.
    if (!organization && this.hasContent()) return null
    return this.renderEmbeddedView(DetailFootPage, {
      table: 'KXInstitution',
      id: this.id,
      name: organization && (this.props.state.detail?.OrganizationNameNew || organization.OrganizationName || ''),
      collected: TrackingEvents.marketCollectionAervice,
      onConsult: () => organization && this.consult(organization),
      onApply: () => organization && this.apply(organization),
    })
  }
}

export default template(MarketDetailPage, 'marketDetail')
