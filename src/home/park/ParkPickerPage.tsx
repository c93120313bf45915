import { HomeEvents } from '@/components/tracking/home'
import { hotActivityQuery } from '@/content/activity/activity.model'
import { headlineRefreshQuery } from '@/content/article/article.model'
import { recommendedQuery } from '@/content/policy/policymatchinglist.model'
import { alert, isAuth, lazyPage, setEventWithLabel, template, ViewComponent } from '@/corekit'
import type { Park } from '@/services/park'
import '@/message/assistant.model'
import '@/components/bell/notificationCount.model'
import type { NearestPark } from '@/services/parkBase'
import { currentPark } from '@/session/park'
import { menusOf } from '../entry/menus'
import { decidePark, isParkDecided } from '../home.model'

const ParkListPage = lazyPage(() => import('./ParkListPage'))

/** The requests of the other widgets go out first. */
const FIRST_LOAD = 100

/** Sees to the current park: offers the nearest one, once, lets the person pick and then has everything load again. */
class ParkPickerPage extends ViewComponent.Base<'home2'> {
  private hasloadPark = false
  private firstLoad: ReturnType<typeof setTimeout> | undefined
  private isClosed = false
  /** The list's code comes when it is first opened. */
  private hasOpened = false
  /** Waits while another page lies above the home screen. */
  private nearest: NearestPark | undefined
  /** Whose things the screen shows. */
  private shownPark = currentPark().ParkID

  override componentDidUpdate() {
    this.offerNearest()
    if (!this.props.state.parks || this.hasloadPark) return
    this.hasloadPark = true
    this.firstLoad = setTimeout(() => this.loadPark(), FIRST_LOAD)
  }

  override componentWillUnmount() {
    this.isClosed = true
    clearTimeout(this.firstLoad)
    this.input({ showParkPicker: false })
  }

  private loadPark() {
    const callback = (park: NearestPark) => {
      this.nearest = park
      this.offerNearest()
    }
    this.dispatch({
      type: 'loadPark',
      callback: () => {
        this.refreshHomeData()
        this.dispatch({ type: 'getUserLocation', callback })
      },
    })
  }

  private offerNearest() {
    const { nearest } = this
    if (!nearest || this.isClosed || !this.isInFront) return
    this.nearest = undefined
    // Chosen by hand while the phone was still looking for its place.
    if (isParkDecided()) return
    const { ParkID, ParkName } = nearest
    const decide = (park?: Park) => {
      if (park) this.dispatch({ type: 'park/enter', park })
      decidePark()
      this.refreshHomeData()
    }
    const buttons = [
      { text: '不切换', onPress: () => decide() },
      { text: '切换', onPress: () => decide({ ID: ParkID, ParkName }) },
    ]
    // Whoever is led to another page is asked on the way back.
    alert('操作提示', `定位到您在${ParkName}, 是否进行切换?`, buttons, () => (this.nearest = nearest))
  }

  /** Something of another park was booked on a page above. Gives whether all has to load again for that. */
  followPark(): boolean {
    const isOther = this.shownPark !== undefined && this.shownPark !== currentPark().ParkID
    if (isOther) this.refreshHomeData()
    return isOther
  }

  /** Everything on the screen belongs to the current park. */
  refreshHomeData() {
    this.shownPark = currentPark().ParkID
    this.dispatch({ type: 'getUserProfile', ...menusOf(currentPark().ParkID) })
    this.dispatch({ type: 'article/initPage', data: headlineRefreshQuery() })
    this.dispatch({ type: 'initPagebanner' })
    this.dispatch({ type: 'assistant/initPage' })
    this.dispatch({ type: 'activity/initPageHome', data: hotActivityQuery(this.getSearchParam('key')) })
    this.dispatch({ type: 'policymatchinglist/GetRecommandPolicyPaged', data: recommendedQuery() })
    this.dispatch({ type: 'policymatchinglist/GetRecommandPolicyPagedHome', data: recommendedQuery() })
    this.dispatch({ type: 'notificationCount/getNotificationCount' })
  }

  private readonly changePark = (park: Park) => {
    setEventWithLabel(HomeEvents.parkSwitch)
    this.dispatch({ type: 'park/enter', park })
    decidePark()
    this.input({ showParkPicker: false })
    if (isAuth()) {
      this.dispatch({ type: 'config', parkName: park.ParkName, parkID: park.ID })
      this.dispatch({ type: 'getCertifyMember' })
    }
    this.refreshHomeData()
  }

  override renderBody() {
    const { parks, showParkPicker } = this.props.state
    if (showParkPicker) this.hasOpened = true
    if (!parks || !this.hasOpened) return null
    return this.renderEmbeddedView(ParkListPage, { onPick: this.changePark })
  }
}

export default template(ParkPickerPage, 'home2')
