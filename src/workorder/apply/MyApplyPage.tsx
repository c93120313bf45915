import { ShortcutGrid, type Shortcut } from '@/components/shortcuts/ShortcutGrid'
import { isAuth, template, ViewComponent } from '@/corekit'
import './myApply.model'

/** Each opens a tab of the person's applications. */
const myApplyGrid: readonly Shortcut[] = [
  { icon: 'daiqueren', text: '待受理', url: 'apply/1/0' },
  { icon: 'oc-handle', text: '处理中', url: 'apply/2/1' },
  { icon: 'daipingjia', text: '待评价', url: 'apply/4/5' },
  { icon: 'yiwancheng', text: '已完成', url: 'apply/3/5' },
  { icon: 'huitui', text: '已退回', url: 'apply/6/-1' },
]

/** The way from a personal page to the person's applications. */
class MyApplyPage extends ViewComponent.Base<'myApply'> {
  override componentDidMount() {
    if (isAuth()) this.dispatch({ type: 'initPage' })
  }

  override renderBody() {
    const { 待受理, 处理中, 待评价 } = this.props.state.applyCount ?? {}
    return (
      <ShortcutGrid
        label="我的申请"
        shortcuts={myApplyGrid}
        // What is over needs no attention.
        counts={isAuth() ? { 待受理, 处理中, 待评价 } : {}}
        onOpen={shortcut => this.goTo(isAuth() ? (shortcut?.url ?? 'apply/0/0') : 'login')}
      />
    )
  }
}

export default template(MyApplyPage, 'myApply')
