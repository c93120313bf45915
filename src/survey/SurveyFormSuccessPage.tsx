/*
 * Thanks the person under a plain navigation bar, and offers the way to the start page just to
 * those for whom isAuth() holds.
 */
import { Icon } from '@/components/icon/Icon'
import { Button, isAuth, NavigationBar, template, ViewComponent } from '@/corekit'
import './survey-success.css'

/** Thanks for the answers. There is no way back to the questionnaire. */
class SurveyFormSuccessPage extends ViewComponent.Base {
  override scrollable = false
  override bodyClass = 'white-bg'

  /**
   * Takes the place of the inherited header, so headerContent isn't needed here.
   */
  override renderHeader() {
    return <NavigationBar>问卷调查</NavigationBar>
  }

  override renderBody() {
    return (
      <div className="survey-success">
        <Icon name="xuanzhong" size={64} color={1} />
        <h2 className="detail-title">谢谢您参与调研</h2>
        <p>您的支持就是我们园区进步的动力</p>
        {isAuth() && (
          <Button color="primary" size="large" onClick={() => this.goTo('/')}>
            返回首页
          </Button>
        )}
      </div>
    )
  }
}

export default template(SurveyFormSuccessPage)
