/*
 * Switches between the search history and the results, depending on `showList`. Submitting a text
 * or choosing an old one stores it as `key`, shows the results and dispatches the search; the
 * model answers through `asked` and `datas`, from which the page tells waiting, nothing found and
 * found apart. Typing changes only `key` and hides the results, so no request goes out before
 * submitting. The same `key` is marked in the titles and handed to the full lists as `?key=`.
 */
import { Icon } from '@/components/icon/Icon'
import { SearchHistoryPanel } from '@/components/search/SearchHistoryPanel'
import { SectionHead } from '@/components/SectionHead'
import { TrackingEvents } from '@/components/tracking'
import {
  formatDate,
  ImageAuto,
  isAuth,
  ListPlaceholder,
  removeHtmlTag,
  Row,
  SearchBar,
  setEventWithLabel,
  StateView,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import { filePictureService } from '@/services/file'
import type { SearchEntry } from '@/services/global'
import type { AppModule } from '@/services/mobileApp'
import EntriesPage from '../entry/EntriesPage'
import './global-search.css'
import './search.model'
import { sectionsOf, type Section } from './searchSections'

/** Some entries are found without their way of opening. */
const withRoute = (entry: AppModule) => ({
  OpenType: 0,
  ...entry,
  RouteKey: entry.RouteKey || `serviceProduct/${entry.ID}`,
})

/** The first occurrence of the searched text stands out. */
function Marked({ text = '', searched }: { text: string | undefined; searched: string }) {
  // `indexOf` finds an empty text at 0, hence the explicit -1. The match is case-sensitive: 'day'
  // in 'Park day' starts at 5 and splits it into 'Park ', 'day' and ''. A title without the text
  // is returned unmarked.
  const start = searched ? text.indexOf(searched) : -1
  if (start < 0) return text
  return (
    <>
      {text.slice(0, start)}
      <mark>{searched}</mark>
      {text.slice(start + searched.length)}
    </>
  )
}

/** Searches all that the park offers. */
class GlobalSearchPage extends ViewComponent.Base<'search'> {
  override headerContent = '搜索'

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  /** Until an answer comes what was found before stays. Without one, people must not take it for the new one. */
  private search(text: string) {
    setEventWithLabel(TrackingEvents.globalSearch)
    // A handler is passed only when earlier results are on hand; without them `fail` is undefined.
    const fail = this.props.state.datas && ((errmsg: string) => toast.fail(errmsg))
    // Whitespace is removed everywhere, not just at the ends: 'a b' is searched as 'ab'. A text of
    // spaces becomes '', which the model takes as an order to clear the results, without a
    // request.
    this.dispatch({ type: 'getGlobalSearchDetail', data: text.replace(/\s/g, ''), fail })
  }

  private get isWaiting() {
    const { showList, asked, datas } = this.props.state
    // Earlier results make this false even while a new search runs, which keeps them on screen. An
    // empty `asked` is not waited for either, since no answer will come.
    return Boolean(showList && asked && !datas)
  }

  protected override hasContent() {
    // The history counts as content too, because `isWaiting` needs `showList`.
    return !this.isWaiting
  }

  /**
   * The history receives the text as typed, while the search strips its whitespace.
   */
  private submit(key: string) {
    this.input({ key, showList: true })
    this.search(key)
    this.dispatch({ type: 'addSearchHistory', tip: 1, key })
  }

  /**
   * Unlike `submit`, this adds nothing to the history, since the text was picked from it.
   */
  private choose(key: string) {
    this.input({ key, showList: true })
    this.search(key)
  }

  private cancel() {
    this.input({ key: '', showList: false })
    // Searching for '' also sets `asked` to '', so an answer still under way no longer matches and
    // is dropped by the model.
    this.search('')
  }

  private open(path: string, isPersonal = false) {
    this.goTo(isPersonal && !isAuth() ? 'login' : path)
  }

  /**
   * Each change of the text clears `showList`, so results never stand beneath a text that they
   * were not searched for; the history shows until the next submit.
   */
  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <SearchBar
          className="search-page-bar"
          value={this.props.state.key}
          maxLength={20}
          onChange={key => this.input({ key, showList: false })}
          onSubmit={key => this.submit(key)}
          onCancel={() => this.cancel()}
        />
      </>
    )
  }

  override renderBody() {
    return this.props.state.showList ? this.renderFound() : this.renderHistory()
  }

  private renderHistory() {
    return (
      <SearchHistoryPanel
        title="搜索历史"
        history={this.props.state.searchHistory}
        onChoose={key => this.choose(key)}
        onRemove={item => this.dispatch({ type: 'removeSearchHistory', item })}
        onClear={() => this.dispatch({ type: 'removeAllSearchHistory' })}
      />
    )
  }

  private renderFound() {
    if (this.isWaiting) return <ListPlaceholder />
    // After a search for spaces only, `datas` is undefined although results are to be shown; the
    // default leads to the view for nothing found.
    const { datas = {}, key = '' } = this.props.state
    const { AppModule, HasWorkOrder, HasResourceOrder } = datas
    // The result mixes lists and flags: a list counts by its length, anything else by its truth.
    // An empty `Policy` with a true `HasWorkOrder` still counts as found.
    const hasFound = Object.values(datas).some(found => (Array.isArray(found) ? found.length : found))
    if (!hasFound) {
      const text = (
        <>
          亲，没有找到<span className="search-missing">“{key}”</span>内容，请换个关键词试试
        </>
      )
      return <StateView kind="empty" text={text} />
    }
    return (
      <div className="search-found">
        {Boolean(AppModule?.length) && (
          <section className="card search-section">
            <h2 className="section-title">应用</h2>
            {this.renderEmbeddedView(EntriesPage, {
              // `withRoute` runs before drawing, so an entry with ID 7 and no `RouteKey` opens
              // 'serviceProduct/7'.
              draw: drawEntry => (
                <div className="search-entries">{AppModule?.map((entry, i) => drawEntry(withRoute(entry), i))}</div>
              ),
              tile: 44,
            })}
          </section>
        )}
        {sectionsOf(datas).map(section => this.renderSection(section, key))}
        {(HasWorkOrder || HasResourceOrder) && (
          <section className="card search-section">
            {HasWorkOrder && this.renderOwn('相关申请', 'apply/0/0', key)}
            {HasResourceOrder && this.renderOwn('相关订单', 'order/0', key)}
          </section>
        )}
      </div>
    )
  }

  private renderOwn(what: string, path: string, key: string) {
    const label = (
      <>
        查看<mark>{key}</mark>
        {what}
      </>
    )
    // Applications and orders are personal, so a visitor is sent to the login. The text is encoded
    // because it may hold characters with a meaning in a query: 'a&b' gives 'order/0?key=a%26b'.
    return <Row label={label} onClick={() => this.open(`${path}?key=${encodeURIComponent(key)}`, true)} />
  }

  private renderSection(section: Section, key: string) {
    const { title, entries, more, isPersonal } = section
    return (
      <section key={title} className="card search-section">
        <SectionHead title={title} onMore={() => this.open(`${more}?key=${encodeURIComponent(key)}`, isPersonal)} />
        {entries.map(entry => this.renderEntry(section, entry, key))}
      </section>
    )
  }

  /**
   * The section brings its own readers, so one layout serves every kind. A kind without `picture`,
   * such as 通知, gets no cover. Markup is stripped from the text because React would print the tags
   * as letters.
   */
  private renderEntry({ name, picture, text, date, path, isPersonal }: Section, entry: SearchEntry, key: string) {
    return (
      <button key={entry.ID} type="button" className="search-entry" onClick={() => this.open(path(entry), isPersonal)}>
        <span className="one-line search-entry-title">
          <Marked text={name(entry)} searched={key} />
        </span>
        <span className="search-entry-row">
          {picture && <ImageAuto path={filePictureService.getPictureSrc({ ...picture(entry), FileUsage: 1 })} />}
          <span className="search-entry-text">
            <span className="two-lines">{removeHtmlTag(text(entry))}</span>
            <time>{formatDate(date(entry))}</time>
          </span>
          <Icon name="caret-right-bold" size={12} />
        </span>
      </button>
    )
  }
}

export default template(GlobalSearchPage, 'search')
