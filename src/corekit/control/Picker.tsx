import { PickerView } from 'antd-mobile'
import { chosenEntries, entryKey, wheelColumns, type PickerEntry } from './pickerEntries'
import { PickerSheet, type PickerBaseProps } from './PickerSheet'

export interface PickerProps<Entry extends PickerEntry> extends PickerBaseProps {
  /** One wheel; entries with `children` make further ones. */
  options: readonly Entry[] | undefined
  /** The chosen values from the first wheel on. */
  value?: readonly Entry['value'][] | null
  /** Also gets the entries themselves. Both lists are empty when "请选择" still stood in the wheel. */
  onOk: (value: Entry['value'][], entries: Entry[]) => void
}

/**
 * Lets the user choose in a sheet. A row opens it:
 * `<Picker title="选择性别" options={genders} value={[gender]} onOk={([value]) => …}>
 *    {trigger => <Row label="性别" placeholder="请选择性别" {...trigger} />}
 *  </Picker>`
 * or the page does, by `open` and `onClose`.
 */
export function Picker<Entry extends PickerEntry>({ options = [], value, onOk, ...props }: PickerProps<Entry>) {
  const keys = (value ?? []).map(entryKey)
  const chosen = chosenEntries(options, keys)
  return (
    <PickerSheet
      {...props}
      text={chosen.map(entry => entry.label).join(' ')}
      start={() => keys}
      onOk={keys => {
        const entries = chosenEntries(options, keys)
        onOk(
          entries.map(entry => entry.value),
          entries,
        )
      }}
      renderWheels={(draft, change) => (
        <PickerView
          columns={keys => wheelColumns(options, keys as string[], chosen.length === 0)}
          value={draft}
          onChange={keys => change(keys as string[])}
        />
      )}
    />
  )
}
