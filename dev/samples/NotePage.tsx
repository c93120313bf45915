import { alert, Button, InputRow, Popup, template, toast, ViewComponent } from '@/corekit'
import './note.model'

class NotePage extends ViewComponent.Base<'sampleNote'> {
  override headerContent = () => this.props.state.Title ?? '便签'
  override state = { isPopupOpen: false }

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  load() {
    this.dispatch({ type: 'load', id: Number(this.props.match.params.id) })
  }

  save() {
    return this.dispatch({ type: 'save', success: () => toast.success('已保存', 1, () => this.goBack()) })
  }

  leave() {
    alert('操作提示', '当前信息未提交，是否继续退出？', [
      { text: '取消' },
      { text: '退出', onPress: () => this.goBack() },
    ])
  }

  override renderBody() {
    const { ID } = this.props.state
    const { isPopupOpen } = this.state
    return (
      <>
        <InputRow placeholder="新标题" {...this.field('newTitle')} />
        <Button onClick={() => this.setState({ isPopupOpen: true })}>打开弹层</Button>
        <Button disabled={!ID} onClick={() => this.goTo(`note/${Number(ID) + 1}`)}>
          下一张
        </Button>
        <Button onClick={() => this.leave()}>离开</Button>
        <div style={{ height: 1200 }} />
        <p>第 {ID} 张的末尾</p>
        <Popup open={isPopupOpen} onClose={() => this.setState({ isPopupOpen: false })}>
          <p>弹层内容</p>
          <Button onClick={() => this.setState({ isPopupOpen: false })}>关闭</Button>
          <Button onClick={() => this.goTo('note/40')}>从弹层打开</Button>
        </Popup>
      </>
    )
  }

  override renderFooter() {
    return (
      <Button block color="primary" size="large" onClick={() => this.save()}>
        保存
      </Button>
    )
  }
}

export default template(NotePage, 'sampleNote')
