import scene from '@/assets/pictures/park.svg'
import { template, transformUrl, ViewComponent } from '@/corekit'
import { BannerSlides } from './BannerSlides'
import '../home.model'

/** The pictures of the current park; a drawn one stands there until the first has come, and when it is missing. */
class HomeBannerPage extends ViewComponent.Base<'home2'> {
  override state = { missing: '' }

  override componentDidMount() {
    this.dispatch({ type: 'initPagebanner' })
  }

  override componentWillUnmount() {
    this.input({ pictures: null })
  }

  override renderBody() {
    const { pictures } = this.props.state
    const first = transformUrl(pictures ? pictures[0] : localStorage.getItem('homecachePic'))
    const address = first && first !== this.state.missing ? first : scene
    return (
      <div className="home-banner">
        <img src={address} alt="" onError={() => this.setState({ missing: first })} />
        {pictures && pictures.length > 1 && <BannerSlides key={first} pictures={pictures} />}
      </div>
    )
  }
}

export default template(HomeBannerPage, 'home2')
