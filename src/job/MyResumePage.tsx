/*
 * Shows the stored résumé for reading, laid out by the same sections as the edit form. It loads on
 * mounting and on refresh, but a save on the edit page also writes into this model's state, so the
 * rows can change without a load from here.
 */
import { List } from 'antd-mobile'
import { BarButton } from '@/components/bar/BarButton'
import { formatDate, ListPlaceholder, Row, template, ViewComponent } from '@/corekit'
import './myjobdetail.model'
import { resumeSections } from './resumeFields'

/** The résumé that the person sends to companies. */
class MyResumePage extends ViewComponent.Base<'myjobdetail'> {
  override headerContent = '我的简历'
  override needsSignIn = true

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  private load() {
    this.dispatch({ type: 'myResume' })
  }

  override renderHeaderRight() {
    return <BarButton onClick={() => this.goTo('myjobedit')}>编辑</BarButton>
  }

  override renderBody() {
    const { resume } = this.props.state
    // Undefined means no answer yet. A person without a résumé gets an empty object, which passes
    // here and brings up the rows.
    if (!resume) return <ListPlaceholder />
    return resumeSections.map(({ title, fields }) => (
      <List key={title} mode="card" header={title}>
        {fields.map(({ key, label, kind }) => (
          <Row key={key} label={label} value={kind === 'date' ? formatDate(resume[key]) : (resume[key] ?? '')} />
        ))}
      </List>
    ))
  }
}

export default template(MyResumePage, 'myjobdetail')
