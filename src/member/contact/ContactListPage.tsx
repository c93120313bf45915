/*
 * Lists the colleagues under the letters of their names, with a search field above. The model does
 * the searching and the grouping, and this page draws what it finds in each contact. A tap on a
 * name opens the nested detail page.
 */
import { PersonLabel } from '@/components/avatar/PersonLabel'
import { CardName } from '@/components/card/CardName'
import { TrackingEvents } from '@/components/tracking'
import { ListComponent, SearchBar, setEventWithLabel, template } from '@/corekit'
import { formatPermissionNames } from '@/session/certification'
import './contact.css'
import type { Contact } from './contacts'
import './orvanecontact.model'

/** Everybody who works for the person's company in the current park, by the first letters of their names. */
class ContactListPage extends ListComponent.Base<'orvanecontact'> {
  override headerContent = '通讯录'
  override needsSignIn = true
  /**
   * Holds the text just as it was typed, blanks included, while the model keeps it without them.
   */
  override state = { typed: '' }

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.contact)
    this.load()
  }

  override load() {
    return this.dispatch({ type: 'getContactList' })
  }

  /** Where nobody was found, the person may have signed in or been certified meanwhile. */
  override refresh() {
    // Only an answered, empty list is asked for again. Items still undefined don't match, nor does
    // a list with people in it.
    if (this.props.state.Items?.length === 0) this.load()
  }

  /**
   * The page dispatches on every change; the model decides whether the text needs a new request.
   */
  search(typed: string) {
    this.setState({ typed })
    setEventWithLabel(TrackingEvents.contactSearch)
    this.dispatch({ type: 'getSearchContact', searchContent: typed })
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <SearchBar className="contact-search" value={this.state.typed} onChange={typed => this.search(typed)} />
      </>
    )
  }

  /**
   * The flags come from the grouping, so no row looks at its neighbours. A contact alone under its
   * letter is first and last at once.
   */
  override renderItemsContent(contact: Contact) {
    const { ID, Account, initial, isFirst, isLast } = contact
    return (
      <>
        {isFirst && <h2 className="contact-initial">{initial}</h2>}
        <div className={`contact-row ${isFirst ? 'is-first' : ''} ${isLast ? 'is-last' : ''}`}>
          <PersonLabel picture={Account?.Avatar} size={50} line={formatPermissionNames(contact)}>
            <CardName onOpen={() => this.goTo(`contactDetail/${ID}`)}>
              {Account?.RealName || Account?.NickName || '未设置姓名'}
            </CardName>
          </PersonLabel>
        </div>
      </>
    )
  }
}

export default template(ContactListPage, 'orvanecontact')
