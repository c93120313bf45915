import { List } from 'antd-mobile'
import { Row } from '@/corekit'

/** Where something is. */
export const GDMap = ({ title, address }: { title: string; address: string }) => (
  <List mode="card" header={title}>
    <Row label={address} />
  </List>
)
