/*
 * Shows earlier searches as a list in which a text can be searched again, removed or cleared with
 * all the others. The component keeps no state: the history comes in through props, and each tap
 * goes out through a callback, so the list changes only when the parent passes a new one.
 */
import { StateView } from '@/corekit'
import { Icon } from '../icon/Icon'
import './search-history.css'
import type { SearchEntry } from '../searchHistory'

interface SearchHistoryPanelProps {
  title?: string
  /**
   * Each `key` also serves as the React key of its row, so no text may occur twice.
   */
  history: readonly SearchEntry[] | undefined
  onChoose: (key: string) => void
  onRemove: (item: SearchEntry) => void
  onClear: () => void
}

/** Where nothing has been searched for yet. */
export const SearchInvitation = () => <StateView kind="empty" text="请输入关键字搜索" />

/** What was searched for before, while nothing is being searched. */
export function SearchHistoryPanel({ title = '历史记录', ...props }: SearchHistoryPanelProps) {
  const { history, onChoose, onRemove, onClear } = props
  // An undefined history and an empty one look the same here, and neither offers the button that
  // clears.
  if (!history?.length) return <SearchInvitation />
  return (
    <section className="card search-history">
      <header>
        <h2 className="card-title">{title}</h2>
        <button type="button" aria-label={`清空${title}`} onClick={onClear}>
          <Icon name="shanchu" size={20} />
        </button>
      </header>
      <ul>
        {history.map(item => (
          <li key={item.key}>
            <button type="button" className="search-history-key" onClick={() => onChoose(item.key)}>
              {item.key}
            </button>
            <button type="button" aria-label={`删除${item.key}`} onClick={() => onRemove(item)}>
              <Icon name="x" size={16} />
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
