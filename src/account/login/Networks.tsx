/*
 * Draws a button for each network it is given, in that order, and reports a tap through onChoose;
 * names and icons come from the shared table.
 */
import { Icon } from '@/components/icon/Icon'
import type { LoginType } from '@/corekit'
import { networks } from '../security/networks'

interface NetworksProps {
  /**
   * An empty list would still leave the heading.
   */
  shown: LoginType[]
  onChoose: (network: LoginType) => void
}

/** The ways to sign in with an account of somebody else's. */
export const Networks = ({ shown, onChoose }: NetworksProps) => (
  <section className="sign-in-networks">
    <h2>第三方登录</h2>
    {shown.map(network => (
      <button key={network} type="button" aria-label={networks[network].name} onClick={() => onChoose(network)}>
        <Icon name={networks[network].mark} tile={48} size={26} />
      </button>
    ))}
  </section>
)
