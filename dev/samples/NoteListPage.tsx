import { Button, ListComponent, Row, template } from '@/corekit'
import './note.model'
import type { Note } from './note.model'

class NoteListPage extends ListComponent.Base<'sampleNotes'> {
  override headerContent = '便签'

  override componentDidMount() {
    this.load(1)
  }

  /** Somebody has come back to it, or something was written that may have changed it. */
  override refresh() {
    this.reload()
  }

  override load(page: number, pages?: number) {
    return this.dispatch({ type: 'load', page, pages })
  }

  override renderFooter() {
    return (
      <Button block onClick={() => this.goTo('add')}>
        写便签
      </Button>
    )
  }

  override renderItemsContent({ ID, Title }: Note) {
    return <Row label={Title} onClick={() => this.goTo(`note/${ID}`)} />
  }
}

export default template(NoteListPage, 'sampleNotes')
