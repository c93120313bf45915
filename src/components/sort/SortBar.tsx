import type { ReactNode } from 'react'
import { Icon } from '../icon/Icon'
import './sort-bar.css'

interface SortBarProps {
  tabs: readonly { label: string }[]
  /** The place of the order in force. */
  chosen: number | undefined
  /** The direction of each tab. */
  descending: readonly (boolean | undefined)[]
  /** Every tap, also on the order in force, which turns round. */
  onSort: (tab: number) => void
  /** A further button at the right, to narrow the list. */
  children?: ReactNode
}

/** The bar above a list that says how it is sorted, and sorts it otherwise. */
export const SortBar = ({ tabs, chosen, descending, onSort, children }: SortBarProps) => (
  <div className="sort-bar" role="group" aria-label="排序">
    {tabs.map(({ label }, i) => (
      <button key={label} type="button" aria-pressed={i === chosen} onClick={() => onSort(i)}>
        {label}
        <span className="sort-bar-arrow" role="img" aria-label={descending[i] ? '降序' : '升序'}>
          <Icon name="caret-down-fill" size={12} />
        </span>
      </button>
    ))}
    {children}
  </div>
)
