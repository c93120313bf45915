import { Row } from '@/corekit'
import { dialPrompt } from './dialPrompt'
import { Icon } from './icon/Icon'
import './phone-row.css'

/** A number that can be called, after a question. */
export const PhoneRow = ({ label, number }: { label: string | undefined; number: string | undefined }) => (
  <Row
    label={label}
    arrow={false}
    onClick={number ? () => dialPrompt(number) : undefined}
    extra={
      number && (
        <span className="phone-row-number">
          <Icon name="phone" size={18} />
          {number}
        </span>
      )
    }
  />
)
