import { ListComponent, Row, template } from '@/corekit'
import './note.model'
import type { Note } from './note.model'

class NoteListPage extends ListComponent.Base<'sampleNotes'> {
  override headerContent = '便签'

  override componentDidMount() {
    this.load(1)
  }

  override onReturn() {
    this.reload()
  }

  override load(page: number, pages?: number) {
    return this.dispatch({ type: 'load', page, pages })
  }

  override renderItemsContent({ ID, Title }: Note) {
    return <Row label={Title} onClick={() => this.goTo(`note/${ID}`)} />
  }
}

export default template(NoteListPage, 'sampleNotes')
