/*
 * Lays out a form section by section: tables go to `SubTable`, texts are shown as they are, and
 * fields are drawn by `FormField`. An ordinary form puts the fields of a section into one card, a
 * questionnaire gives each its own. Two tests decide what appears: `isShown` whether a cell is
 * rendered at all, `isInSight` whether it can be seen now.
 */
import { List } from 'antd-mobile'
import { HtmlContent } from '@/corekit'
import type { Cell, Section } from '../record/layout'
import { accessOf, find, type FormRecord } from '../record/record'
import { isRequired } from '../record/validation'
import { FormField, isShown } from './FormField'
import { useFieldHost } from './host'
import { SubTable } from './SubTable'
import './form-sections.css'

/** The blocks of a form, one card each. What a person has no business with leaves no empty card behind. */
export function FormSections({ record }: { record: FormRecord }) {
  // The layout of a form never changes.
  return record.layout.map((section, i) => <FormSection key={i} record={record} section={section} />)
}

function FormSection({ record, section }: { record: FormRecord; section: Section }) {
  const { isQuestionnaire } = useFieldHost()
  const { kind, title, cells, html } = section
  if (kind === 'table') return <SubTable record={record} table={section} />
  if (kind === 'text') {
    return (
      <div className="card form-text">
        {title && <h2 className="card-title">{title}</h2>}
        <HtmlContent html={html} />
      </div>
    )
  }
  const shown = cells.filter(cell => isShown(record, cell, cell.code))
  // Also ensures that `cells[0]` exists below, since `shown` is taken from `cells`.
  if (!shown.length) return null
  const isInSight = ({ kind, code }: Cell) => kind === 'text' || accessOf(record, code).isVisible
  // If two cells are drawn and both are invisible, this is false: the card is hidden but its
  // fields stay mounted. As soon as one becomes visible the card returns with it.
  const hasContent = shown.some(isInSight)
  // A field without a name of its own goes by the title.
  const isNamed = kind === 'field' && !cells[0]!.label && isRequired(find(record, cells[0]!.code)!)
  // The mark for a required field sits on the title here, because the empty label of the field has
  // no text to carry it.
  const header = title && <span className={isNamed ? 'row-label is-required' : undefined}>{title}</span>
  const renderField = (cell: Cell) => <FormField key={cell.code} record={record} cell={cell} code={cell.code} />
  if (!isQuestionnaire) {
    return (
      <div hidden={!hasContent}>
        <List mode="card" header={header || undefined}>
          {shown.map(renderField)}
        </List>
      </div>
    )
  }
  return (
    <>
      {title && hasContent && <h2 className="card-title form-part">{header}</h2>}
      {shown.map(cell => (
        <div key={cell.code} hidden={!isInSight(cell)}>
          <List mode="card">{renderField(cell)}</List>
        </div>
      ))}
    </>
  )
}
