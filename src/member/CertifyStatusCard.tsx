import { Icon } from '@/components/icon/Icon'
import { Button } from '@/corekit'
import type { Member } from '@/services/member'
import { certifyPath, certifyStateText } from '@/session/certification'
import './certify-status.css'

const CARDS = {
  未认证: { icon: 'anquan', color: 1, text: '完成会员认证，享受更全面的服务', action: '立即认证' },
  待审核: { icon: 'daiqueren', color: 3, text: '您的认证已提交，请耐心等候。', action: '立即查看' },
  已退回: { icon: 'huitui', color: 7, text: '您的认证已退回，请重新提交。', action: '立即查看' },
} as const

/** Leads to the certification for the current park, as long as the person isn't certified. */
export function CertifyStatusCard({ member, goTo }: { member: Partial<Member>; goTo: (path: string) => void }) {
  const state = certifyStateText(member)
  if (!(state in CARDS)) return null
  const { icon, color, text, action } = CARDS[state as keyof typeof CARDS]
  return (
    <div className="card certify-status">
      <Icon name={icon} color={color} tile={44} />
      <div>
        <h2 className="item-title">{state}</h2>
        <p className="caption">{text}</p>
      </div>
      <Button size="small" color="primary" onClick={() => goTo(certifyPath(member))}>
        {action}
      </Button>
    </div>
  )
}
