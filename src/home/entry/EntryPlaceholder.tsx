import { Skeleton } from 'antd-mobile'

/** Keeps the place of an entry that is still on its way. */
export const EntryPlaceholder = () => (
  <div className="entry" aria-hidden="true">
    <Skeleton animated className="entry-circle" />
    <Skeleton animated className="entry-line" />
  </div>
)
