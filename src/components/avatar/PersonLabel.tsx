import type { ReactNode } from 'react'
import { Avatar } from './Avatar'
import './person-label.css'

interface PersonLabelProps {
  picture: string | undefined
  size: number
  /** Below the name: their company, their role. */
  line: ReactNode
  /** The name. */
  children: ReactNode
}

/** Who somebody is, in lists and at the head of what they have made. */
export const PersonLabel = ({ picture, size, line, children }: PersonLabelProps) => (
  <div className="person-label">
    <Avatar path={picture} size={size} />
    <div>
      {children}
      <span className="one-line person-label-line">{line}</span>
    </div>
  </div>
)
