import { Icon } from '@/components/icon/Icon'
import { loginType, type LoginType } from '@/corekit'
import { networks } from '../security/networks'

/** The ways to sign in with an account of somebody else's. */
export const Networks = ({ onChoose }: { onChoose: (network: LoginType) => void }) => (
  <section className="sign-in-networks">
    <h2>第三方登录</h2>
    {Object.values(loginType).map(network => (
      <button key={network} type="button" aria-label={networks[network].name} onClick={() => onChoose(network)}>
        <Icon name={networks[network].mark} tile={48} size={26} />
      </button>
    ))}
  </section>
)
