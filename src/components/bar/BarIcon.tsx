import { Icon } from '../icon/Icon'
import type { IconName } from '../icon/names'
import './bar-icon.css'

interface BarIconProps {
  name: IconName
  /** What a screen reader says. */
  label: string
  onClick: () => void
}

/** An action at a side of the navigation bar: `<BarIcon name="share-network" label="分享" onClick={…} />`. */
export const BarIcon = ({ name, label, onClick }: BarIconProps) => (
  <button type="button" className="bar-icon" aria-label={label} onClick={onClick}>
    <Icon name={name} size={22} />
  </button>
)
