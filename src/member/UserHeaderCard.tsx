import type { ReactNode } from 'react'
import { Avatar } from '@/components/avatar/Avatar'
import { Icon } from '@/components/icon/Icon'
import type { IconName } from '@/components/icon/names'
import { TrackingEvents } from '@/components/tracking'
import { isAuth, setEventWithLabel } from '@/corekit'
import type { Account, UserProfile } from '@/services/authorization'
import './user-header.css'

export interface Shortcut {
  label: string
  icon: IconName
  path: string
}

interface UserHeaderCardProps {
  user: Partial<Account> & { avatar?: UserProfile }
  shortcuts: readonly Shortcut[]
  /** Asks for the sign-in first. */
  open: (path: string) => void
  /** Beside the name. */
  tag?: ReactNode
}

/** Who is signed in, and the ways to what the person has ordered and applied for. */
export function UserHeaderCard({ user, shortcuts, open, tag }: UserHeaderCardProps) {
  const { ID, NickName, avatar } = user
  const isKnown = ID !== undefined
  const openHome = () => {
    if (isAuth() && !isKnown) return
    open(`home/${ID}`)
    if (isAuth()) setEventWithLabel(TrackingEvents.personalInformationEditing)
  }
  return (
    <>
      <div className="user-header">
        <button type="button" onClick={openHome}>
          <Avatar path={isAuth() ? avatar?.Image : undefined} size={64} />
          <span className="detail-title one-line">
            {isAuth() ? isKnown && (NickName || '未设置昵称') : '请点击登录'}
          </span>
        </button>
        {tag}
      </div>
      <div className="card user-shortcuts">
        {shortcuts.map(({ label, icon, path }, i) => (
          <button key={path} type="button" onClick={() => open(path)}>
            <Icon name={icon} color={((i % 3) + 1) as 1 | 2 | 3} size={28} />
            {label}
          </button>
        ))}
      </div>
    </>
  )
}
