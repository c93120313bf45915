/*
 * Draws two cards of animated placeholder rows, six and three; the row counts are also the React
 * keys, so they must differ.
 */
import { List, Skeleton } from 'antd-mobile'
import './profile.css'

/** Stands for the profile until it is there. */
export function ProfileWaiting() {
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
