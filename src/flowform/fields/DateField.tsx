/*
 * Lets a person pick a date, a month or a time, and reports the choice as text. `modeOf` reads the
 * mode from the control, and that one value decides the picker, its title and the pattern of the
 * text that goes to `act`.
 */
import { DatePicker, formatDate, Row, type DatePickerProps } from '@/corekit'
import { ActionType } from '@/services/flowForm'
import { textOf, type Control } from '../record/control'
import { useFieldHost, type FieldProps } from './host'

type Mode = NonNullable<DatePickerProps['mode']>

/** The server keeps each kind in a form of its own. */
const PATTERNS: Record<Mode, string> = {
  date: 'yyyy-MM-dd',
  month: 'yyyy-MM',
  time: 'hh:mm',
  datetime: 'yyyy/MM/dd hh:mm:ss',
}

/** The kind of the element doesn't count: the control says it by an event. */
function modeOf({ DefaultHidValue, TriggerEvent: events }: Control): Mode {
  // Comes first, so a month wins over whatever pattern the TIME event names.
  if (DefaultHidValue === 'month') return 'month'
  const pattern = events?.find(({ ActionType: action }) => action === ActionType.TIME)?.ActionArgs
  // Without a TIME event, or with another pattern such as 'yyyy-MM-dd', the mode is 'date'. The
  // pattern only selects the mode: 'yyyy-MM-dd hh:mm' is still written with slashes and seconds.
  return pattern === 'yyyy-MM-dd hh:mm' ? 'datetime' : pattern === 'hh:mm' ? 'time' : 'date'
}

export function DateField({ control, isEditable, title }: FieldProps) {
  const { act, isPreview } = useFieldHost()
  const mode = modeOf(control)
  const take = (date: Date) => {
    act({ type: 'change', code: control.ControlCode, value: formatDate(date, PATTERNS[mode]) })
  }
  return (
    <DatePicker
      mode={mode}
      title={mode === 'time' || mode === 'datetime' ? '选择时间' : '选择日期'}
      value={textOf(control)}
      disabled={!isEditable || isPreview}
      onOk={take}
    >
      {trigger => (
        <Row {...title} placeholder={isEditable ? control.Placeholder || '请选择' : undefined} {...trigger} />
      )}
    </DatePicker>
  )
}
