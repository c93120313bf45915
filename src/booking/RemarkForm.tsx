import { List } from 'antd-mobile'
import { TextAreaRow } from '@/corekit'

interface RemarkFormProps {
  header: string
  value: string | undefined
  onChange: (remark: string) => void
}

/** What else the person wants to say with a booking. */
export const RemarkForm = ({ header, ...field }: RemarkFormProps) => (
  <List mode="card" header={header}>
    <TextAreaRow rows={3} grows placeholder="请输入备注留言" {...field} />
  </List>
)
