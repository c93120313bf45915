import { List } from 'antd-mobile'
import { createRef } from 'react'
import { BarButton } from '@/components/bar/BarButton'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import { InputRow, setEventWithLabel, template, toast, Validators, ViewComponent, type InputRowRef } from '@/corekit'
import './accountEdit.model'
import { texts } from './texts'

/** One text of the profile that lies beneath; "取消" leaves it as it was. */
class ProfileFieldEditPage extends ViewComponent.Base<'accountEdit'> {
  static override readonly isFurtherStep = true
  private readonly label = this.props.match.params.name ?? ''
  override headerContent = this.label
  override needsSignIn = true
  private readonly text = texts[this.props.match.params.type ?? '']
  private readonly row = createRef<InputRowRef>()
  /** Nothing until something was typed: opened by its address, the page comes before the profile is there. */
  override state: { text?: string } = {}
  /** What stood there before a word that is still being put together, in which letters may stand for characters. */
  private beforeWord: string | undefined

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.userNameView)
    this.row.current?.focus()
  }

  private get typed() {
    return this.state.text ?? this.text?.read(this.props.state) ?? ''
  }

  private type(text: string) {
    if (this.beforeWord !== undefined || this.isShort(text)) this.setState({ text })
  }

  private isShort(text: string) {
    const { most = 0 } = this.text ?? {}
    if (text.length <= most) return true
    toast.fail(`${this.label}不能超过${most}字符`)
    return false
  }

  private endWord() {
    const { beforeWord } = this
    this.beforeWord = undefined
    if (beforeWord !== undefined && !this.isShort(this.typed)) this.setState({ text: beforeWord })
  }

  private save() {
    const { text, props } = this
    if (!text) return
    const change = text.write(props.state, this.typed)
    const { account } = { ...props.state, ...change }
    if (!isValid(Validators.email(account?.Email, '邮箱'))) return
    const former = text.read(props.state) ?? ''
    this.input(change)
    this.dispatch({
      type: 'saveData',
      callback: () => setEventWithLabel(TrackingEvents.modificationPersonalData),
      // The profile must not show what the server doesn't have.
      fail: errmsg => {
        toast.fail(errmsg)
        this.input(text.write(this.props.state, former))
        // It may have it all the same, if only the answer was lost.
        this.dispatch({ type: 'getUserInfo', fail: () => undefined })
      },
    })
    this.goBack()
  }

  override renderHeaderLeft() {
    return <BarButton onClick={() => this.goBack()}>取消</BarButton>
  }

  override renderHeaderRight() {
    return <BarButton onClick={() => this.save()}>保存</BarButton>
  }

  override renderBody() {
    return (
      <div onCompositionStart={() => (this.beforeWord = this.typed)} onCompositionEnd={() => this.endWord()}>
        <List mode="card">
          <InputRow
            ref={this.row}
            placeholder={`请输入${this.label}`}
            value={this.typed}
            onChange={text => this.type(text)}
            onSubmit={() => this.beforeWord === undefined && this.save()}
          />
        </List>
      </div>
    )
  }
}

export default template(ProfileFieldEditPage, 'accountEdit')
