import { Icon } from '@/components/icon/Icon'
import './add-button.css'

/** Floats above the lower edge of a page, and above its tab bar where it has one. */
export const AddButton = ({ isAboveTabs = false, onTap }: { isAboveTabs?: boolean; onTap: () => void }) => (
  <button
    type="button"
    className={`circle-add ${isAboveTabs ? 'is-above-tabs' : ''}`}
    aria-label="发表动态"
    onClick={onTap}
  >
    <Icon name="plus" size={26} />
  </button>
)
