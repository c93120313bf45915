import { PickerView } from 'antd-mobile'
import { useMemo } from 'react'
import { formatDate, getDate, type DateInput } from '../format/date'
import { dateWheels, pickDate, readLimits, type DateLimits, type DateMode } from './dateWheels'
import { PickerSheet, type PickerBaseProps } from './PickerSheet'

export interface DatePickerProps extends PickerBaseProps {
  /** A day unless said otherwise. */
  mode?: DateMode
  value?: DateInput
  /** Earliest and latest moment. */
  min?: DateInput
  max?: DateInput
  onOk: (date: Date) => void
}

const PATTERNS = { date: 'yyyy-MM-dd', time: 'hh:mm', datetime: 'yyyy-MM-dd hh:mm', month: 'yyyy-MM' }

/**
 * Lets the user choose a day, a time, both or a month in a sheet:
 * `<DatePicker title="选择日期" min={new Date()} value={day} onOk={date => save(formatDate(date))}>
 *    {trigger => <Row label="到访日期" placeholder="请选择" {...trigger} />}
 *  </DatePicker>`
 * A time lies on the day of `value`, else on the first day that the limits allow from today on.
 */
export function DatePicker({ mode = 'date', value, min, max, onOk, ...props }: DatePickerProps) {
  return (
    <PickerSheet
      {...props}
      text={formatDate(value, PATTERNS[mode])}
      start={() => pickDate(mode, getDate(value) ?? new Date(), readLimits(mode, min, max))}
      onOk={onOk}
      renderWheels={(date, change) => (
        <DateWheels mode={mode} date={date} limits={readLimits(mode, min, max)} onChange={change} />
      )}
    />
  )
}

interface DateWheelsProps {
  mode: DateMode
  date: Date
  limits: DateLimits
  onChange: (date: Date) => void
}

function DateWheels({ mode, date, limits, onChange }: DateWheelsProps) {
  const { columns, values } = dateWheels(mode, date, limits)
  const chosen = values.join()
  // The kit takes every new list for a new choice and reports it; redrawn twice in a row, it would never come to rest.
  const value = useMemo(() => chosen.split(','), [chosen])
  return (
    <PickerView
      columns={columns}
      value={value}
      onChange={values => onChange(pickDate(mode, date, limits, values as string[]))}
    />
  )
}
