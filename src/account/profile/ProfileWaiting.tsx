import { List, Skeleton } from 'antd-mobile'
import { isAnonymous, StateView } from '@/corekit'
import './profile.css'

/** In place of what belongs to a person, while there is none. */
export const SignInFirst = ({ onSignIn }: { onSignIn: () => void }) => (
  <StateView kind="empty" text="请先登录" action="登录" onAction={onSignIn} />
)

/** Stands for the profile until it is there; nobody's never comes. */
export function ProfileWaiting({ onSignIn }: { onSignIn: () => void }) {
  if (isAnonymous()) return <SignInFirst onSignIn={onSignIn} />
  return [6, 3].map(rows => (
    <List key={rows} mode="card">
      {Array.from({ length: rows }, (_, row) => (
        <List.Item key={row} extra={<Skeleton animated className="profile-skeleton" />}>
          <Skeleton animated className="profile-skeleton" />
        </List.Item>
      ))}
    </List>
  ))
}
