/*
 * Offers two buttons, host and guest, and reports a tap through onChoose. It keeps no choice of
 * its own: the highlight follows the chosen prop, so the parent may refuse a role simply by
 * leaving that prop unchanged.
 */
import { Icon } from '@/components/icon/Icon'
import type { IconName } from '@/components/icon/names'
import './role-choice.css'

interface RoleChoiceProps<Role> {
  /** The person who is visited, then the visitor. */
  roles: readonly [host: Role, guest: Role]
  chosen: Role
  onChoose: (role: Role) => void
}

/** Asks who announces a visit. */
export function RoleChoice<Role extends string | number>({ roles, chosen, onChoose }: RoleChoiceProps<Role>) {
  const render = (role: Role, name: string, icon: IconName) => {
    // Strict equality decides, so a chosen value that is neither role leaves both buttons plain.
    const isChosen = role === chosen
    return (
      <button
        type="button"
        className={isChosen ? 'visitor-role is-chosen' : 'visitor-role'}
        aria-pressed={isChosen}
        onClick={() => onChoose(role)}
      >
        <Icon name={icon} tile={64} color={isChosen ? 1 : 0} />
        {isChosen && <Icon name="xuanzhong" size={20} />}
        {name}
      </button>
    )
  }
  // Label and icon hang on the position in roles, not on the value; a swapped pair would report
  // the wrong role.
  return (
    <div className="card visitor-roles">
      {render(roles[0], '受访者', 'office-chair-duotone')}
      <span>请问您是？</span>
      {render(roles[1], '访客', 'yonghu')}
    </div>
  )
}
