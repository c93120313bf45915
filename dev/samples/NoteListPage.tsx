import { List } from 'antd-mobile'
import { ListComponent, template } from 'corekit'
import './note.model'
import type { Note } from './note.model'

class NoteListPage extends ListComponent.Base<'sampleNotes'> {
  override namespace = 'sampleNotes' as const
  override headerContent = '便签'

  override componentDidMount() {
    this.dispatch({ type: 'load', PageIndex: 1 })
  }

  override pullToRefresh() {
    return this.dispatch({ type: 'load', PageIndex: 1 })
  }

  override onEndReached() {
    return this.dispatch({ type: 'load', PageIndex: (this.props.state.CurrentPage ?? 0) + 1 })
  }

  override renderItemsContent({ ID, Title }: Note) {
    return <List.Item onClick={() => this.goTo(`note/${ID}`)}>{Title}</List.Item>
  }

  override renderBody() {
    return this.getListView()
  }
}

export default template(NoteListPage, 'sampleNotes')
