/*
 * Shows a fixed notice in place of the park's home page, with a banner above and the main tab bar
 * below. It loads nothing and hides the header.
 */
import { template, ViewComponent } from 'corekit'
import { MainTabBar } from 'components/tabbar/MainTabBar'
import park from '../assets/pictures/park.svg'
import './home.css'

class HomePage extends ViewComponent.Base {
  override showheader = false
  override bodyClass = 'white-bg'

  override renderBody() {
    return (
      <div className="home">
        <img className="home-banner" src={park} alt="" />
        <h1>青屿汇</h1>
        <p>园区首页正在建设中，敬请期待</p>
      </div>
    )
  }

  override renderFooter() {
    return <MainTabBar active="home" />
  }
}

export default template(HomePage)
