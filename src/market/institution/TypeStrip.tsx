import { Icon } from '@/components/icon/Icon'
import type { Tag } from '@/services/tag'
import { typeEntries } from '../serviceTypes'
import './type-strip.css'

interface TypeStripProps {
  tags: readonly Tag[] | undefined
  /** Id of the chosen type, empty for all. */
  chosen: string | undefined
  onChoose: (id: string) => void
  /** Shows all types at once. */
  onMore: () => void
}

/** The chosen type comes to the left edge by itself, as soon as it is there. */
const showTab = (tab: HTMLElement | null) => tab?.parentElement?.scrollTo({ left: tab.offsetLeft, behavior: 'smooth' })

/** The service types side by side. */
export const TypeStrip = ({ tags, chosen, onChoose, onMore }: TypeStripProps) => (
  <div className="type-strip">
    <div role="tablist">
      {typeEntries(tags).map(({ id, name }) => {
        const isChosen = id === chosen
        return (
          <button
            key={id}
            ref={isChosen ? showTab : undefined}
            type="button"
            role="tab"
            aria-selected={isChosen}
            onClick={() => onChoose(id)}
          >
            {name}
          </button>
        )
      })}
    </div>
    <button type="button" aria-label="服务类别" onClick={onMore}>
      <Icon name="squares-four" size={20} />
    </button>
  </div>
)
