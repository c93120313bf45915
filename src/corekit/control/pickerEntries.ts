export interface PickerEntry {
  readonly label: string
  readonly value: string | number
  readonly children?: readonly PickerEntry[]
}

/** Wheels know texts alone, and the empty one stands for no choice. */
const NONE = ''
export const entryKey = (value: PickerEntry['value']): string => `=${value}`

/** The entries that the keys lead through, from the first wheel on. */
export function chosenEntries<Entry extends PickerEntry>(options: readonly Entry[], keys: readonly string[]): Entry[] {
  const [key, ...rest] = keys
  const entry = options.find(option => entryKey(option.value) === key)
  // The children of an entry are of its own kind.
  return entry ? [entry, ...chosenEntries((entry.children ?? []) as readonly Entry[], rest)] : []
}

const depth = (options: readonly PickerEntry[]): number =>
  1 + Math.max(0, ...options.map(({ children }) => (children?.length ? depth(children) : 0)))

/** One wheel for each level. While nothing is chosen, the first one offers "请选择", so that no choice looks made. */
export function wheelColumns(options: readonly PickerEntry[], keys: readonly string[], isFree: boolean) {
  const chosen = chosenEntries(options, keys)
  return Array.from({ length: depth(options) }, (_, i) => {
    const entries = i === 0 ? options : (chosen[i - 1]?.children ?? [])
    const column = entries.map(({ label, value }) => ({ label, value: entryKey(value) }))
    return i === 0 && isFree ? [{ label: entries.length ? '请选择' : '暂无选项', value: NONE }, ...column] : column
  })
}
