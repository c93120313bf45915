/*
 * Picks the component for a cell and draws it with its label and its error. `kindOf` refines the
 * kind of the cell by its control, `KINDS` maps that to a component, and `FormField` leaves out
 * what isn't drawn and hides what is drawn but not visible. `isShown` tells the containers
 * beforehand which cells count, and `isSameField` spares fields that a new record doesn't touch.
 */
import { memo, type ComponentType } from 'react'
import { HtmlContent } from '@/corekit'
import { isRichText, type Control } from '../record/control'
import type { Cell } from '../record/layout'
import { accessOf, find, isDrawn, type FormRecord } from '../record/record'
import { pagedEvent } from '../record/sources'
import { isRequired } from '../record/validation'
import { ChoiceField, SelectField } from './ChoiceFields'
import { DateField } from './DateField'
import { FileField, PictureField } from './FileFields'
import { useFieldHost, type FieldProps } from './host'
import { Label } from './Label'
import { InputField, RichTextField, TextAreaField } from './TextFields'
import './form-field.css'

/**
 * A kind without an entry here gives no component, and `FormField` then draws nothing for it.
 */
const KINDS: Partial<Record<string, ComponentType<FieldProps>>> = {
  input: InputField,
  number: InputField,
  textarea: TextAreaField,
  date: DateField,
  time: DateField,
  datetime: DateField,
  select: SelectField,
  radio: ChoiceField,
  checkbox: ChoiceField,
  file: FileField,
  picture: PictureField,
  richtext: RichTextField,
  paged: ChoiceField,
}

const kindOf = (record: FormRecord, { kind }: Cell, control: Control) => {
  // Tested before the kind of the cell, so a rich text gets its editor whatever kind its cell has.
  if (isRichText(control)) return 'richtext'
  // 'paged' leads to `ChoiceField`. As `cell.kind` itself is still 'select', that draws the row
  // that opens a list, not inline options, even in a questionnaire.
  return kind === 'select' && pagedEvent(record, control) ? 'paged' : kind
}

interface FormFieldProps {
  record: FormRecord
  cell: Cell
  /** Differs from the code of the cell in the rows of a sub-table. */
  code: string
}

/** Who reads a form misses neither its hints, nor pictures where there are none. */
export function isShown(record: FormRecord, { kind }: Cell, code: string): boolean {
  if (kind === 'text') return !record.files
  // A code that is missing from `record.files` counts like an empty list. While there is no
  // `record.files`, an empty picture field stays, as it is where pictures are added.
  return isDrawn(record, code) && !(kind === 'picture' && record.files && !record.files[code]?.length)
}

/** Whether a field looks the same in two records, whatever else has changed. */
export function isSameField(cell: Cell, code: string, before: FormRecord, now: FormRecord): boolean {
  // Everything is compared by reference, so a control has to be replaced when it changes; one
  // altered in place would not be drawn again. Options are looked up by the code of the cell,
  // which the rows of a sub-table share, and the rest by the field's own code.
  return (
    before.index === now.index &&
    find(before, code) === find(now, code) &&
    before.hidden.has(code) === now.hidden.has(code) &&
    before.wrong === now.wrong &&
    before.options[cell.code] === now.options[cell.code] &&
    before.files?.[code] === now.files?.[code]
  )
}

/** One field of a form as its record has it, or nothing if the person has no business with it. */
export const FormField = memo(
  function FormField({ record, cell, code }: FormFieldProps) {
    const { isQuestionnaire } = useFieldHost()
    if (cell.kind === 'text') return <HtmlContent className="form-text" html={cell.html} />
    const control = find(record, code)
    const { isVisible, isEditable } = accessOf(record, code)
    const Field = control && isDrawn(record, code) ? KINDS[kindOf(record, cell, control)] : undefined
    // `RichTextField` draws an editor whenever `record.files` is missing, without asking whether
    // the field is editable, so a read-only one has to be stopped here.
    if (!control || !Field || (Field === RichTextField && !isEditable && !record.files)) return null

    const label = <Label text={cell.label} required={isRequired(control)} tooltip={control.Tooltip} />
    const field = { record, cell, control, isEditable }
    const { wrong } = record
    // An invisible field stays mounted under `hidden`, so its component keeps its state until it
    // is shown again.
    return (
      <div className="form-field" data-code={code} hidden={!isVisible} aria-invalid={wrong?.code === code || undefined}>
        {isQuestionnaire ? (
          <>
            {cell.label && <h3 className="card-title form-question">{label}</h3>}
            <Field {...field} title={{}} />
          </>
        ) : (
          <Field {...field} title={{ label }} />
        )}
        {wrong?.code === code && wrong.message && <p className="form-wrong">{wrong.message}</p>}
      </div>
    )
  },
  (before, now) =>
    before.cell === now.cell && before.code === now.code && isSameField(now.cell, now.code, before.record, now.record),
)
