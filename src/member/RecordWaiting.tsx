import { List, Skeleton } from 'antd-mobile'

/** Stands for a record until it is there. */
export const RecordWaiting = () => (
  <List mode="card" aria-hidden="true">
    <List.Item>
      <Skeleton.Paragraph animated lineCount={6} />
    </List.Item>
  </List>
)
