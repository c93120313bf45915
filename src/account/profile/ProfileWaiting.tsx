import { List, Skeleton } from 'antd-mobile'
import { isAnonymous, StateView } from 'corekit'
import './profile.css'

interface ProfileWaitingProps {
  failure: string | undefined
  onRetry: () => void
  onSignIn: () => void
}

/** Stands for the profile until it is there; nobody's never comes. */
export function ProfileWaiting({ failure, onRetry, onSignIn }: ProfileWaitingProps) {
  if (isAnonymous()) return <StateView kind="empty" text="请先登录" action="登录" onAction={onSignIn} />
  if (failure) return <StateView kind="failed" text={failure} action="重新加载" onAction={onRetry} />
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
