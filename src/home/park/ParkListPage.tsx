/*
 * Shows the parks from the shared home state and marks the current one. A tap on a row only hands
 * the park to onPick; ParkPickerPage, which embeds this list, then enters it and sets
 * showParkPicker to false. The cross and the popup's own onClose clear that same flag, so the
 * parent's state alone decides whether the popup is open.
 */
import { List } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { Icon } from '@/components/icon/Icon'
import { browser, NavigationBar, Popup, RadioRow, Row, template, ViewComponent } from '@/corekit'
import type { Park } from '@/services/park'
import { currentPark } from '@/session/park'
import '../home.model'
import './park-list.css'

/** The popup with all parks. */
class ParkListPage extends ViewComponent.Base<'home2', never, { onPick: (park: Park) => void }> {
  private readonly close = () => this.input({ showParkPicker: false })

  /** On these devices the page behind would scroll along with a finger beside the content. */
  private readonly filterTouches = (content: HTMLElement | null) => {
    // React also calls the ref with null, and other devices need no listener.
    if (!content || !(browser.versions.iPhone || browser.versions.iPad)) return
    const wrapper = content.closest('.adm-popup')
    // preventDefault has an effect only in a listener that isn't passive.
    wrapper?.addEventListener('touchstart', this.onWrapTouchStart, { passive: false })
    return () => wrapper?.removeEventListener('touchstart', this.onWrapTouchStart)
  }

  private readonly onWrapTouchStart = (event: Event) => {
    // Touches inside the list keep their default, or it couldn't scroll or be tapped.
    if (!(event.target as Element).closest('.park-list')) event.preventDefault()
  }

  override renderBody() {
    const { parks = [], showParkPicker = false, isShowClose, userLocation } = this.props.state
    // Rows compare with ===, so the ID must be a number; without a current park this is NaN and no
    // row is checked.
    const currentID = Number(currentPark().ParkID)
    return (
      <Popup full open={showParkPicker} onClose={this.close}>
        <div className="park-list" ref={this.filterTouches}>
          <NavigationBar right={isShowClose !== false && <BarIcon name="x" label="关闭" onClick={this.close} />}>
            选择园区
          </NavigationBar>
          <div className="park-list-body">
            <List mode="card">
              <Row icon={<Icon name="map-pin-duotone" size={24} />} label={userLocation || '定位失败'} />
            </List>
            <List mode="card">
              {parks.map(park => (
                <RadioRow
                  key={park.ID}
                  label={park.ParkName}
                  checked={park.ID === currentID}
                  onChoose={() => this.props.onPick(park)}
                />
              ))}
            </List>
          </div>
        </div>
      </Popup>
    )
  }
}

export default template(ParkListPage, 'home2')
