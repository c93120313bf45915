import type { Wanted } from '@/components/search/SearchPage'
import { TrackingEvents } from '@/components/tracking'
import { isAuth, template } from '@/corekit'
import type { Organization } from '@/services/institution'
import { InstitutionRow } from '../institution/InstitutionRow'
import './marketSearch.model'
import { TypeSearchPage } from './TypeSearchPage'

class MarketSearchPage extends TypeSearchPage<'marketSearch'> {
  override headerContent = '服务集市'
  override searchEvent = TrackingEvents.marketSearch

  override ask(wanted: Wanted) {
    return this.dispatch({ type: 'getInstitutionList', wanted: { type: this.type, ...wanted } })
  }

  override renderItemsContent(institution: Organization) {
    const path = `detail/${institution.ID}/${this.props.match.params.tagId}`
    return <InstitutionRow institution={institution} onOpen={() => this.goTo(isAuth() ? path : 'login')} />
  }
}

export default template(MarketSearchPage, 'marketSearch')
