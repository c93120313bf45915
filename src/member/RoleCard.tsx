import { Icon } from '@/components/icon/Icon'
import { Badge, Button } from '@/corekit'
import { certifyPath } from '@/session/certification'
import { actsForCompany, CompanyRole, hasRole } from '@/session/companyRole'
import { currentCertify } from '@/session/currentCertify'
import type { Standing } from '@/session/myCertify.model'
import './role-card.css'
import { roleEntries } from './roleEntries'

interface RoleCardProps {
  standing: Readonly<Standing>
  goTo: (path: string) => void
}

/** The company that somebody is certified with, and what the person may do for it. */
export function RoleCard({ standing, goTo }: RoleCardProps) {
  const certification = currentCertify(standing.member)
  if (certification?.IsValid !== true) return null
  const isAdmin = actsForCompany(certification)
  if (!isAdmin && !hasRole(certification, CompanyRole.COMPANY_STAFF)) return null
  return (
    <section className="card role-card">
      <button type="button" className="role-card-head" onClick={() => goTo(certifyPath(standing.member))}>
        <h2 className="card-title one-line">{certification.CompanyName}</h2>
        <span>{isAdmin ? '管理员' : '员工'}</span>
      </button>
      {isAdmin ? (
        <div className="role-card-grid">
          {roleEntries(certification, standing).map(({ label, icon, color, path, unread = 0 }) => (
            <button key={label} type="button" onClick={() => goTo(path)}>
              <Badge content={unread > 0}>
                <Icon name={icon} color={color} tile={44} />
              </Badge>
              {label}
            </button>
          ))}
        </div>
      ) : (
        <div className="role-card-contact">
          <Button size="small" color="primary" fill="outline" onClick={() => goTo('contact')}>
            查看企业通讯录
          </Button>
        </div>
      )}
    </section>
  )
}
