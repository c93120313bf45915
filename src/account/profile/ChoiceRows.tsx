/*
 * Draws profile rows that open a picker and hand the choice to onChoose. ChoiceRow leaves it to
 * the entry of choices under its name how options, value and text are read from the profile, and
 * how a choice becomes a change of it. BirthdayRow deals with one date only.
 */
import { DatePicker, formatDate, formatNow, Picker, Row } from '@/corekit'
import { choices, type Profile } from './fields'

interface ChoiceRowProps {
  name: keyof typeof choices
  profile: Profile
  placeholder?: string
  /**
   * Gets what the field makes of the chosen options; an empty choice is dropped before it.
   */
  onChoose: (change: Profile) => void
}

/** A row of the profile that opens a picker. It is absent until its list and the present choice are known. */
export function ChoiceRow({ name, profile, placeholder, onChoose }: ChoiceRowProps) {
  const field = choices[name]
  const options = field.options(profile)
  if (!options) return null
  return (
    <Picker
      title={`选择${field.label}`}
      options={options}
      value={field.value(profile)}
      onOk={(_, chosen) => chosen.length > 0 && onChoose(field.choose(profile, chosen))}
    >
      {({ onClick }) => (
        <Row
          label={field.label}
          value={field.text(profile)}
          placeholder={placeholder ?? `请选择${field.label}`}
          onClick={onClick}
        />
      )}
    </Picker>
  )
}

interface BirthdayRowProps {
  title?: string
  value: string | null | undefined
  placeholder: string
  onChoose: (day: string) => void
}

/**
 * The upper bound is worked out at each render. onChoose gets the text from formatDate, not the
 * picker's own value.
 */
export function BirthdayRow({ title = '选择日期', value, placeholder, onChoose }: BirthdayRowProps) {
  return (
    <DatePicker
      title={title}
      min="1900-01-01"
      max={formatNow()}
      value={value}
      onOk={date => onChoose(formatDate(date))}
    >
      {trigger => <Row label="生日" placeholder={placeholder} {...trigger} />}
    </DatePicker>
  )
}
