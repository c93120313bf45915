/*
 * Lists the notices of the current park, narrowed by the search key from the address, and opens an
 * article on a tap. Loading goes through the noticeWhite model, whose rows lie in noticeList.
 */
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { friendlyTime, ListComponent, PlainText, setEventWithLabel, template } from '@/corekit'
import type { Article } from '@/services/article'
import { noticeQuery } from './assistant.model'
import './message-list.css'
import './noticeWhite.model'

/** The park's notices. */
class NoticeListPage extends ListComponent.Base<'noticeWhite'> {
  override headerContent = '通知公告'
  override barShadow = true

  /** The search that led here. */
  private readonly key = this.getSearchParam('key')

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.noticeListBrowse)
    this.load(1)
  }

  /**
   * The page itself passes the rows to the base class after each update, as they stand under a
   * name of their own in the state.
   */
  override componentDidUpdate() {
    this.shouldUpdateData(this.props.state.noticeList)
  }

  /**
   * noticeQuery is called for each load, so the park is the one current at that moment. It brings
   * PageIndex 1 along, and the argument must come after the spread to replace it.
   */
  override load(PageIndex: number, pages?: number) {
    const data = { ...noticeQuery(), PageIndex, key: this.key }
    return this.dispatch({ type: 'getnoticeList', data, pages })
  }

  /**
   * The heading of the article page goes along as type, encoded because it is Chinese text in an
   * address.
   */
  override renderItemsContent({ ID, Title, ContentTEXT, PublishTime }: Article) {
    return (
      <section className="message">
        <time>{friendlyTime(PublishTime)}</time>
        <article className="card">
          <CardName lines={2} onOpen={() => this.goTo(`articleDetail/${ID}?type=${encodeURIComponent('通告详情')}`)}>
            {Title}
          </CardName>
          <PlainText text={ContentTEXT} lines={3} />
          <footer className="caption">
            查看详情
            <Icon name="caret-right-bold" size={12} />
          </footer>
        </article>
      </section>
    )
  }
}

export default template(NoticeListPage, 'noticeWhite')
