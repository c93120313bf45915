/*
 * Shows one note, found by the id in its route, and lets its title be changed. Mounting and
 * refreshing both go through load, which fills the sampleNote model. What is typed is held apart
 * as newTitle, so the shown title changes only once a save has succeeded. A row and the popup lead
 * on to further notes.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { confirmLeave, RequestFormPage, type Check } from '@/components/form'
import { Button, InputRow, Popup, Row, template, Validators } from '@/corekit'
import './note.css'
import './note.model'

class NotePage extends RequestFormPage<'sampleNote'> {
  /**
   * A function rather than a string, so that each call reads the current state: the fallback
   * before the note arrives, its title afterwards.
   */
  override headerContent = () => this.props.state.Title ?? '便签'
  override sentText = '已保存'
  override sentSeconds = 1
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

  override rules(): Check[] {
    return [[this.props.state.newTitle, '新标题', Validators.required]]
  }

  override send(callback: (id: number) => void) {
    return this.dispatch({ type: 'save', callback })
  }

  override renderBody() {
    // ID is undefined until the note is loaded, which keeps the row for the next note disabled.
    // With ID 5 that row opens note/6.
    const { ID } = this.props.state
    return (
      <>
        <List mode="card">
          <InputRow label="新标题" placeholder="请输入新标题(必填)" {...this.field('newTitle')} />
        </List>
        <List mode="card">
          <Row label="下一张" disabled={!ID} onClick={() => this.goTo(`note/${Number(ID) + 1}`)} />
          <Row label="打开弹层" onClick={() => this.setState({ isPopupOpen: true })} />
        </List>
        {this.renderPopup()}
        <div className="note-length" />
        <p className="note-end">第 {ID} 张的末尾</p>
      </>
    )
  }

  private renderPopup() {
    const close = () => this.setState({ isPopupOpen: false })
    return (
      <Popup open={this.state.isPopupOpen} onClose={close}>
        <p className="note-end">弹层内容</p>
        <FootBar>
          <Button size="large" onClick={close}>
            关闭
          </Button>
          <Button color="primary" size="large" onClick={() => this.goTo('note/40')}>
            从弹层打开
          </Button>
        </FootBar>
      </Popup>
    )
  }

  override renderFooter() {
    // An empty or absent newTitle counts as nothing typed.
    const isEdit = Boolean(this.props.state.newTitle)
    return (
      <FootBar>
        <Button size="large" onClick={() => confirmLeave(isEdit, () => this.goBack())}>
          离开
        </Button>
        <Button color="primary" size="large" busyText="保存中..." onClick={() => this.submit()}>
          保存
        </Button>
      </FootBar>
    )
  }
}

export default template(NotePage, 'sampleNote')
