/*
 * Lists what the person has kept, with a sidebar to narrow it by kind and search key and a swipe
 * to delete an entry. Choices in the sidebar go to input as they are made, and confirming hands
 * them to narrow. Loading turns the filter and a page number into the getUserFollow request. A tap
 * on a row asks favoritePath where to go, while a deletion passes through a dialog to unFollow and
 * then reloads the list.
 */
import { List } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { FavoriteFilters, favoriteTypeLabel } from '@/components/favorite'
import '@/components/favorite/favorites.model'
import { FilteredListPage, FilterSidebar } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { alert, formatDate, Row, setEventWithLabel, sizeOfPages, SwipeRow, template, toast } from '@/corekit'
import type { Favorite } from '@/services/global'
import type { FollowRecord } from '@/services/interactive'
import { favoritePath } from './favoritePath'
import './favorites.css'

const KINDS = FavoriteFilters.map(kind => ({ ...kind, ID: kind.BindTableName }))
/**
 * Longer input is cut rather than refused: a ninth character is dropped and the first eight stay
 * in Key.
 */
const KEY_LENGTH = 8

interface Filter {
  BindTableName: string
  Key: string
}

/** All that the person has kept, of every kind. */
class MyFavoritesPage extends FilteredListPage<'favorites', Filter> {
  override headerContent = '我的收藏'
  override needsSignIn = true
  override state = { isFilterOpen: false }

  override componentDidMount() {
    this.load(1)
  }

  override componentWillUnmount() {
    this.dispatch({ type: 'init' })
  }

  /**
   * Without a chosen kind or key, both go out as empty strings rather than undefined. The optional
   * pages is used twice: sizeOfPages derives the page size from it, and the action carries it
   * along.
   */
  override load(pageIndex: number, pages?: number) {
    const { BindTableName = '', Key = '' } = this.filter
    const params = { BindTableName, Key, pageIndex, PageSize: sizeOfPages(pages) }
    return this.dispatch({ type: 'getUserFollow', params, pages })
  }

  /**
   * Some resources have no page, so favoritePath may give undefined. The person then stays on the
   * list, and the event is sent either way.
   */
  open(favorite: FollowRecord) {
    const path = favoritePath(favorite)
    if (path) this.goTo(path)
    setEventWithLabel(TrackingEvents.myCollectionDetailView)
  }

  remove({ BindTableName, BindTableID }: FollowRecord) {
    // Gets the outcome of unFollow. The shown list is out of date in both cases, so both reload
    // it, but the toast and the event belong to a removal that this tap brought about.
    const callback = (isRemoved: boolean) => {
      // Given up elsewhere meanwhile.
      if (!isRemoved) return void this.reload()
      toast.success('取消收藏成功！', 1)
      this.reload()
      setEventWithLabel(TrackingEvents.myCancelCollection)
    }
    alert('确定删除该收藏？', '', [
      { text: '取消' },
      {
        text: '确认',
        onPress: () => this.dispatch({ type: 'unFollow', data: { BindTableName, BindTableID }, callback }),
      },
    ])
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="筛选" onClick={() => this.setState({ isFilterOpen: true })} />
  }

  renderFilter() {
    // The sidebar shows the model's values, whereas load reads this.filter; the confirm button
    // passes the former on to narrow.
    const { BindTableName, Key } = this.props.state
    const change = (data: Partial<Filter>) => this.input(data)
    const close = () => this.setState({ isFilterOpen: false })
    return (
      <FilterSidebar
        open={this.state.isFilterOpen}
        onClose={close}
        searchKey={Key}
        onChange={key => change({ Key: key.slice(0, KEY_LENGTH) })}
        typeTitle="收藏类型"
        rightTitle={BindTableName && favoriteTypeLabel({ BindTableName })}
        tags={KINDS}
        selectedTagID={KINDS.findIndex(kind => kind.BindTableName === BindTableName)}
        tagOnChange={({ tag }) => change({ BindTableName: tag.BindTableName })}
        resetSearch={() => change({ BindTableName: '', Key: '' })}
        sureSearch={() => {
          close()
          this.narrow({ BindTableName, Key })
          setEventWithLabel(TrackingEvents.myCollectSearch)
        }}
      />
    )
  }

  override renderItemsContent({ follow }: Favorite) {
    return (
      <div className="card favorite">
        <SwipeRow actions={[{ text: '删除', danger: true, onTap: () => this.remove(follow) }]}>
          <List>
            <Row
              lines={1}
              label={follow.Title}
              description={`${favoriteTypeLabel(follow)}　${formatDate(follow.InputTime)}`}
              onClick={() => this.open(follow)}
            />
          </List>
        </SwipeRow>
      </div>
    )
  }

  override renderBody() {
    return (
      <>
        {this.renderFilter()}
        {this.getListView()}
      </>
    )
  }
}

export default template(MyFavoritesPage, 'favorites')
