import mark from '@/assets/pictures/logo-mark.svg'
import { loginType, type LoginType } from '@/corekit'

export interface Edition {
  /** Above the form. The classic page has none: it stands beneath a bar and has its form in a card. */
  brand?: { size: number; isStacked?: boolean }
  /** Where else one can sign in, in the order shown. */
  networks?: LoginType[]
  /** Whether the agreement has to be ticked at each visit. */
  asksAgain?: boolean
}

export const editions = {
  classic: { networks: [loginType.qq, loginType.wechat, loginType.weibo] },
  standard: { brand: { size: 48 }, networks: [loginType.wechat, loginType.qq, loginType.weibo] },
  branded: { brand: { size: 105, isStacked: true }, asksAgain: true },
} satisfies Record<string, Edition>

export type EditionName = keyof typeof editions

export const Brand = ({ size, isStacked }: NonNullable<Edition['brand']>) => (
  <div className={`sign-in-brand ${isStacked ? 'is-stacked' : ''}`}>
    <img src={mark} alt="" width={size} height={size} />
    青屿汇
  </div>
)
