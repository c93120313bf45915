import { Button, InputRow, template, toast, Validators, ViewComponent } from '@/corekit'
import './note.model'

class NoteAddPage extends ViewComponent.Base<'sampleNewNote'> {
  override headerContent = '写便签'
  /** Nobody else gets more than the way to the sign-in. */
  override needsSignIn = true

  save() {
    const [fault] = Validators.required(this.props.state.Title, '标题')
    if (fault) return toast.fail(fault, 1)
    // What fails is told by the layer, and the text stays.
    return this.dispatch({ type: 'add', success: () => toast.success('已保存', 1, () => this.goBack()) })
  }

  override renderBody() {
    return <InputRow placeholder="标题" {...this.field('Title')} />
  }

  override renderFooter() {
    return (
      <Button block color="primary" size="large" busyText="保存中..." onClick={() => this.save()}>
        保存
      </Button>
    )
  }
}

export default template(NoteAddPage, 'sampleNewNote')
