import { Badge } from '@/corekit'
import { Icon } from '../icon/Icon'
import type { IconName } from '../icon/names'
import './bar-icon.css'

interface BarIconProps {
  name: IconName
  /** What a screen reader says. */
  label: string
  /** Marks something new. */
  dot?: boolean
  onClick: () => void
}

/** An action at a side of the navigation bar: `<BarIcon name="share-network" label="分享" onClick={…} />`. */
export const BarIcon = ({ name, label, dot = false, onClick }: BarIconProps) => (
  <button type="button" className="bar-icon" aria-label={label} onClick={onClick}>
    <Badge content={dot}>
      <Icon name={name} size={23} />
    </Badge>
  </button>
)
