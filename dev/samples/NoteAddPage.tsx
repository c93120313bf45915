import { List } from 'antd-mobile'
import { RequestFormPage, type Check } from '@/components/form'
import { InputRow, template, Validators } from '@/corekit'
import './note.model'

/** The frame asks before typed text is left, checks, sends once, and leads back. */
class NoteAddPage extends RequestFormPage<'sampleNewNote'> {
  override headerContent = '写便签'
  /** Nobody else gets more than the way to the sign-in. */
  override needsSignIn = true
  override submitText = '保存'
  override sentText = '已保存'
  override sentSeconds = 1

  override rules(): Check[] {
    return [[this.props.state.Title, '标题', Validators.required]]
  }

  /** What fails is told by the layer, and the text stays. */
  override send(callback: (id: number) => void) {
    return this.dispatch({ type: 'add', callback })
  }

  override renderBody() {
    return (
      <List mode="card">
        <InputRow label="标题" placeholder="请输入标题(必填)" {...this.field('Title')} />
      </List>
    )
  }
}

export default template(NoteAddPage, 'sampleNewNote')
