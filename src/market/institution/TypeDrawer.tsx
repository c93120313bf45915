/*
 * Lays out the service types from typeEntries as tags in a full drawer. It keeps no state: the
 * parent holds both the open flag and the chosen id. A click on the close button runs onClose and
 * then bubbles to the surrounding div, which runs it again, so onClose has to bear being called
 * twice.
 */
import { Icon } from '@/components/icon/Icon'
import { ChoiceTag, Drawer } from '@/corekit'
import type { Tag } from '@/services/tag'
import { typeEntries } from '../serviceTypes'
import './type-drawer.css'

interface TypeDrawerProps {
  open: boolean
  tags: readonly Tag[] | undefined
  chosen: string | undefined
  onChoose: (id: string) => void
  onClose: () => void
}

/** All service types at once. Any tap closes it, the one on a type chooses that. */
export const TypeDrawer = ({ open, tags, chosen, onChoose, onClose }: TypeDrawerProps) => (
  <Drawer open={open} onClose={onClose} full>
    <div className="type-drawer" onClick={onClose}>
      <header>
        <h2 className="section-title">服务类别</h2>
        <button type="button" aria-label="关闭" onClick={onClose}>
          <Icon name="x" size={20} />
        </button>
      </header>
      <div>
        {typeEntries(tags).map(({ id, name }) => (
          <ChoiceTag key={id} chosen={id === chosen} onTap={() => onChoose(id)}>
            {name}
          </ChoiceTag>
        ))}
      </div>
    </div>
  </Drawer>
)
