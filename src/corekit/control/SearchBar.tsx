import { SearchBar as KitSearchBar, type SearchBarRef } from 'antd-mobile'
import { useRef, useState, type Ref } from 'react'

interface SearchBarProps {
  /** Always shown as it is handed in; null is an empty bar. */
  value: string | null | undefined
  onChange?: (value: string) => void
  /** The search key of the keyboard. */
  onSubmit?: (value: string) => void
  /** "取消" beside the bar. Reported alone, so the page empties the text; without it the bar reports an empty text. */
  onCancel?: () => void
  onFocus?: () => void
  onBlur?: () => void
  placeholder?: string
  maxLength?: number
  className?: string
  ref?: Ref<SearchBarRef>
}

/** The search field above a list or in a filter drawer. */
export function SearchBar({ value, onChange, onSubmit, placeholder = '搜索', ...props }: SearchBarProps) {
  // Syllables that are still being turned into characters are nobody's search.
  const [unfinished, setUnfinished] = useState<string>()
  const isComposing = useRef(false)
  const change = (text: string) => {
    setUnfinished(isComposing.current ? text : undefined)
    if (!isComposing.current) onChange?.(text)
  }
  return (
    <KitSearchBar
      {...props}
      value={unfinished ?? value ?? ''}
      onChange={change}
      onCompositionStart={() => (isComposing.current = true)}
      onCompositionEnd={({ currentTarget }) => {
        isComposing.current = false
        change(currentTarget.value)
      }}
      placeholder={placeholder}
      onSearch={onSubmit}
      clearOnCancel={!props.onCancel}
      showCancelButton={(hasFocus, text) => hasFocus || text !== ''}
    />
  )
}
