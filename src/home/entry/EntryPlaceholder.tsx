import { Skeleton } from 'antd-mobile'

/** Keeps the place of an entry that is still on its way. */
export const EntryPlaceholder = () => (
  <div className="home-menu" aria-hidden="true">
    <Skeleton animated className="home-menu-circle" />
    <Skeleton animated className="home-menu-line" />
  </div>
)
