import { Icon } from '@/components/icon/Icon'
import { Popover } from '@/corekit'
import { splitNames } from './serviceTypes'
import './type-tags.css'

interface TypeTagsProps {
  names: string | undefined
  /** How many are shown; all if absent. */
  most?: number
  /** What becomes of the others: behind an arrow, or just hinted at. */
  rest?: 'arrow' | 'dots'
}

/** The service types that an institution or a product belongs to. */
export function TypeTags({ names, most = Infinity, rest }: TypeTagsProps) {
  const types = splitNames(names)
  const others = types.slice(most)
  return (
    <div className="type-tags">
      <Tags names={types.slice(0, most)} />
      {others.length > 0 && rest === 'dots' && '...'}
      {others.length > 0 && rest === 'arrow' && (
        <Popover
          content={
            <div className="type-tags">
              <Tags names={others} />
            </div>
          }
        >
          <button type="button" aria-label="更多服务类型">
            <Icon name="caret-down" size={16} />
          </button>
        </Popover>
      )}
    </div>
  )
}

const Tags = ({ names }: { names: string[] }) =>
  names.map(name => (
    <span key={name} className="tag one-line">
      {name}
    </span>
  ))
