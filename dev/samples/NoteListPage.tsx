/*
 * Lists notes page by page from the sampleNotes model; a row opens its note, and the foot button
 * leads to the form for a new one.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { Button, friendlyTime, ListComponent, Row, template } from '@/corekit'
import './note.model'
import type { Note } from './note.model'

class NoteListPage extends ListComponent.Base<'sampleNotes'> {
  override headerContent = '便签'

  override componentDidMount() {
    this.load(1)
  }

  /**
   * When pages is left out it goes along as undefined, so the effect's default of 1 applies.
   */
  override load(page: number, pages?: number) {
    return this.dispatch({ type: 'load', page, pages })
  }

  override renderFooter() {
    return (
      <FootBar>
        <Button color="primary" size="large" onClick={() => this.goTo('add')}>
          写便签
        </Button>
      </FootBar>
    )
  }

  override renderItemsContent({ ID, Title, InputTime }: Note) {
    return (
      <List mode="card">
        <Row label={Title} description={friendlyTime(InputTime)} onClick={() => this.goTo(`note/${ID}`)} />
      </List>
    )
  }
}

export default template(NoteListPage, 'sampleNotes')
