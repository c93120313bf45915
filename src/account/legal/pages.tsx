import { hostSettings, lazyPage } from '@/corekit'
import type { LegalTextOptions } from './LegalTextPage'
import type { LegalText, Operator } from './text'

/** Full registered name of the company that runs the app. */
const COMPANY = import.meta.env.VITE_OPERATOR ?? '青屿湾园区运营有限公司'

/** A text that is loaded when its page is first opened. `app` is the name that it gives the app. */
function legalPage(app: string, load: () => Promise<(operator: Operator) => LegalText>, options: LegalTextOptions) {
  return lazyPage(async () => {
    const [{ legalTextPage }, write] = await Promise.all([import('./LegalTextPage'), load()])
    const phone = hostSettings.server.userMobile?.adminPhone ?? ''
    return { default: legalTextPage(write({ company: COMPANY, app, phone }), options) }
  })
}

const userAgreement = async () => (await import('./userAgreement')).userAgreement
const privacyPolicy = async () => (await import('./privacyPolicy')).privacyPolicy
const classicAgreement = async () => (await import('./classicAgreement')).classicAgreement

/** The texts of the park's own app. Host screens show them without a bar. */
const OWN = { barShadow: true, mayHideBar: true }
export const AgreementOrvaneComponent = legalPage('青屿汇', userAgreement, OWN)
export const TacticsComponent = legalPage('青屿汇', privacyPolicy, OWN)

/** The same texts under the name of the product. */
export const AgreementWhiteComponent = legalPage('Orvane+', userAgreement, { barShadow: true })
export const TacticsWhiteComponent = legalPage('Orvane+', privacyPolicy, { barShadow: true })

/** The short agreement of the classic sign-in page, under the names of the product's two variants. */
export const AgreementComponent = legalPage('Orvane+', classicAgreement, {})
export const BrandedAgreementComponent = legalPage('Kestrix+', classicAgreement, {})
