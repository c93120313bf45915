import { Icon } from './icon/Icon'
import './section-head.css'

/** Title of a section on a white page, with the way to all of it. */
export const SectionHead = ({ title, onMore }: { title: string; onMore: () => void }) => (
  <div className="section-head">
    <h2 className="section-title">{title}</h2>
    <button type="button" className="caption" aria-label={`更多${title}`} onClick={onMore}>
      更多
      <Icon name="caret-right-bold" size={12} />
    </button>
  </div>
)
