import mark from '@/assets/pictures/logo-mark.svg'

export interface Edition {
  /** Above the form. The classic page has none: it stands beneath a bar and has its form in a card. */
  brand?: { size: number; isStacked?: boolean }
  /** Whether one can sign in at a social network. */
  hasNetworks: boolean
  /** Whether the agreement has to be ticked at each visit. */
  asksAgain?: boolean
}

export const editions = {
  classic: { hasNetworks: true },
  standard: { brand: { size: 48 }, hasNetworks: true },
  branded: { brand: { size: 105, isStacked: true }, hasNetworks: false, asksAgain: true },
} satisfies Record<string, Edition>

export type EditionName = keyof typeof editions

export const Brand = ({ size, isStacked }: NonNullable<Edition['brand']>) => (
  <div className={`sign-in-brand ${isStacked ? 'is-stacked' : ''}`}>
    <img src={mark} alt="" width={size} height={size} />
    青屿汇
  </div>
)
