import { CheckRow, Picker, RadioRow, Row } from '@/corekit'
import { chosenIn, isAmong, toggled } from '../record/choices'
import { textOf } from '../record/control'
import type { ControlOption } from '../record/record'
import { canTap, tapEvent } from '../record/sources'
import { useFieldHost, type FieldProps } from './host'

const NONE = '请选择'

/** A row that opens the list of what can be chosen. */
function ListRow({ control, isEditable, title }: FieldProps) {
  const { act } = useFieldHost()
  return (
    <Row
      {...title}
      value={textOf(control)}
      placeholder={isEditable ? control.Placeholder || NONE : undefined}
      onClick={isEditable && canTap(control) ? () => act({ type: 'tap', code: control.ControlCode }) : undefined}
    />
  )
}

/** One of a few options, in a sheet. */
export function SelectField(props: FieldProps) {
  const { record, cell, control, isEditable, title } = props
  const { act, isPreview } = useFieldHost()
  const options: readonly ControlOption[] = record.options[cell.code] ?? cell.options.map(label => ({ label }))
  // What the server hasn't delivered yet can be asked for again in a list.
  if (!options.length && tapEvent(control)) return <ListRow {...props} />

  const chosen = chosenIn(record, control.ControlCode)
  const entries = options.map((option, value) => ({ label: option.label, value, option }))
  const value = entries.filter(({ option }) => isAmong(chosen, option)).map(entry => entry.value)
  return (
    <Picker
      title="选择类型"
      options={entries}
      value={value.slice(0, 1)}
      disabled={!isEditable || isPreview}
      onOk={(_, [entry]) =>
        entry && act({ type: 'choose', code: control.ControlCode, options: [entry.option], isQuiet: true })
      }
    >
      {({ onClick }) => (
        <Row
          {...title}
          value={textOf(control)}
          placeholder={isEditable ? control.Placeholder || NONE : undefined}
          onClick={onClick}
        />
      )}
    </Picker>
  )
}

/** Radio buttons and check boxes: a list of their own, which a questionnaire shows at once. */
export function ChoiceField(props: FieldProps) {
  const { isQuestionnaire } = useFieldHost()
  const { record, cell } = props
  const isInline = isQuestionnaire && (cell.kind === 'radio' || cell.kind === 'checkbox')
  // Until they have come, the options can be asked for again in the list.
  const options = isInline ? record.options[cell.code] : undefined
  return options ? <InlineOptions {...props} options={options} /> : <ListRow {...props} />
}

function InlineOptions({ record, cell, control, options }: FieldProps & { options: readonly ControlOption[] }) {
  const { act } = useFieldHost()
  const code = control.ControlCode
  const chosen = chosenIn(record, code)
  return options.map((option, i) => {
    const row = { label: option.label, checked: isAmong(chosen, option) }
    const choose = (options: ControlOption[]) => act({ type: 'choose', code, options })
    return cell.kind === 'radio' ? (
      <RadioRow key={i} {...row} onChoose={() => choose([option])} />
    ) : (
      <CheckRow key={i} isSquare {...row} onChange={() => choose(toggled(chosen, option))} />
    )
  })
}
