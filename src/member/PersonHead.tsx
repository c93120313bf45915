import type { ReactNode } from 'react'
import { Avatar } from '@/components/avatar/Avatar'
import type { MemberCertify } from '@/services/member'
import './person-head.css'

interface PersonHeadProps {
  person: MemberCertify
  /** Their roles, as tags. */
  children: ReactNode
}

/** Who somebody of a company is, at the top of their page. */
export const PersonHead = ({ person: { Account, CompanyName }, children }: PersonHeadProps) => (
  <div className="person-head">
    <Avatar path={Account?.Avatar} size={80} />
    <h2 className="detail-title two-lines">{Account?.RealName || Account?.NickName}</h2>
    <p>{CompanyName}</p>
    <div>{children}</div>
  </div>
)
