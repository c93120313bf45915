/*
 * Lists institutions by service type, with a strip and a drawer for changing the type and an offer
 * to join for those who act for a company. The chosen type is kept in the store as csfwId, which
 * starts from the route's tagId; strip and drawer both go through chooseType, which empties the
 * list and loads its first page. Tags and membership are loaded beside the list, and their failure
 * leaves it untouched. The drawer's open state is the component's own.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { followScroll } from '@/components/bar/fadingBar'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { isAuth, ListComponent, resolveRequestParams, setEventWithLabel, template } from '@/corekit'
import type { Organization } from '@/services/institution'
import { actsForCompany } from '@/session/companyRole'
import { currentCertify } from '@/session/currentCertify'
import '@/session/myCertify.model'
import { trackType } from '../serviceTypes'
import { InstitutionRow } from './InstitutionRow'
import './market-page.css'
import './market.model'
import { TypeDrawer } from './TypeDrawer'
import { TypeStrip } from './TypeStrip'

const OPENING_EVENTS = [
  TrackingEvents.marketCompanyRegistered,
  TrackingEvents.marketFiscalTaxationService,
  TrackingEvents.marketLegalServices,
  TrackingEvents.marketManpowerTraining,
  TrackingEvents.marketITservices,
  TrackingEvents.marketBrandCreativity,
  TrackingEvents.marketIntellectualPropertyRights,
  TrackingEvents.marketOther,
]

const FROM_APP = 2

/** From here on the offer to join has faded away, and takes no taps. */
const FADED = 100
/**
 * At y = 25 the fade is 0.75 and taps are still taken; at 100 it is 0 and they are hidden.
 * Math.max keeps it at 0 further down, where the difference would turn negative.
 */
const joinLook = (y: number) => ({
  '--fade': String(Math.max(1 - y / FADED, 0)),
  '--taps': y < FADED ? 'visible' : 'hidden',
})

const silently = () => undefined

/** The companies that offer services in the park, by type. */
class MarketPage extends ListComponent.Base<'market', 'myCertify'> {
  override headerContent = '服务集市'
  override barShadow = true
  override bodyClass = 'market-page'
  override state = { isOpen: false }
  /** The search text that the list was opened with. */
  private readonly key = this.getSearchParam('key')

  private get tagId() {
    return this.props.match.params.tagId ?? ''
  }

  override componentDidMount() {
    // Sent once, for the type in the address. Later choices in the drawer send
    // marketServiceTypeFiltering instead, and those in the strip send no event from here.
    trackType(this.tagId, OPENING_EVENTS)
    this.chooseType(this.tagId)
    this.loadAround()
  }

  override refresh() {
    this.reload()
    this.loadAround()
  }

  override refScroll(scroller: HTMLElement | null) {
    followScroll(scroller, joinLook)
  }

  /** What stands around the list, which does without. */
  private loadAround() {
    this.loadTags()
    // The member is what renderFooter derives the certification from. It belongs to a signed-in
    // person, so it isn't asked for otherwise.
    if (isAuth()) this.dispatch({ type: 'myCertify/getMember', fail: silently })
  }

  private loadTags() {
    // Fetched only while absent, so repeated calls cost nothing once the tags are there. After a
    // failure, a refresh or opening the drawer tries again.
    if (!this.props.state.tags) this.dispatch({ type: 'getTags', fail: silently })
  }

  /**
   * The search text goes along with each page, but the type doesn't: chooseType has to put csfwId
   * into the store before it calls this.
   */
  override load(PageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getInstitutionList', PageIndex, pages, key: this.key })
  }

  private chooseType(csfwId: string) {
    // The rows of another type must not stand under this one, should its own fail to come.
    this.input({ csfwId, Items: undefined, CurrentPage: undefined, hasMore: false })
    this.load(1)
  }

  private toggleDrawer(isOpen: boolean) {
    this.setState({ isOpen })
  }

  private openInstitution({ ID }: Organization) {
    this.goTo(isAuth() ? `detail/${ID}/${this.tagId}` : 'login')
  }

  private join(GSMC: string | undefined) {
    const { query } = resolveRequestParams({ GSMC, SQLY: FROM_APP })
    this.goTo(`create/fwjgrz?${query}`)
  }

  override renderHeaderRight() {
    // Read on the tap, so the search gets the type chosen at that moment.
    const search = () => this.goTo('search', this.props.state.csfwId)
    return <BarIcon name="magnifying-glass" label="搜索" onClick={search} />
  }

  override renderHeader() {
    const { tags, csfwId } = this.props.state
    return (
      <>
        {super.renderHeader()}
        <TypeStrip
          tags={tags}
          chosen={csfwId}
          onChoose={type => this.chooseType(type)}
          onMore={() => {
            this.loadTags()
            this.toggleDrawer(true)
          }}
        />
      </>
    )
  }

  override renderItemsContent(institution: Organization) {
    return <InstitutionRow institution={institution} onOpen={() => this.openInstitution(institution)} />
  }

  override renderBody() {
    const { tags, csfwId } = this.props.state
    return (
      <>
        {this.getListView()}
        <TypeDrawer
          open={this.state.isOpen}
          tags={tags}
          chosen={csfwId}
          onChoose={type => {
            setEventWithLabel(TrackingEvents.marketServiceTypeFiltering)
            this.chooseType(type)
          }}
          onClose={() => this.toggleDrawer(false)}
        />
      </>
    )
  }

  /** Its frame is always there, so that it follows the scrolling from the start. */
  override renderFooter() {
    // The member may come after the first rendering or not at all. The button appears once the
    // certification allows it, and the company name given to join() comes from that same
    // certification.
    const certification = currentCertify(this.props.myCertify.member)
    return (
      <div className="fading-bar market-join">
        {actsForCompany(certification) && (
          <button type="button" onClick={() => this.join(certification.CompanyName)}>
            <Icon name="smalladd" size={20} />
            成为服务商
          </button>
        )}
      </div>
    )
  }
}

export default template(MarketPage, 'market', 'myCertify')
