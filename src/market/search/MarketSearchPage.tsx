import { TrackingEvents } from 'components/tracking'
import { isAuth, template } from 'corekit'
import type { Organization } from 'services/institution'
import { InstitutionRow } from '../institution/InstitutionRow'
import './marketSearch.model'
import { SearchPage } from './SearchPage'

class MarketSearchPage extends SearchPage {
  override headerContent = '服务集市'
  override searchEvent = TrackingEvents.marketSearch

  override ask(wanted: { key: string; PageIndex: number; pages?: number }) {
    return this.dispatch({ type: 'getInstitutionList', wanted: { type: this.type, ...wanted } })
  }

  override renderItemsContent(institution: Organization) {
    const path = `detail/${institution.ID}/${this.props.match.params.tagId}`
    return <InstitutionRow institution={institution} onOpen={() => this.goTo(isAuth() ? path : 'login')} />
  }
}

export default template(MarketSearchPage, 'marketSearch')
