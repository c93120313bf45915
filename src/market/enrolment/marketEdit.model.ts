import { app, type Id } from '@/corekit'
import { institutionService, type Organization } from '@/services/institution'
import { isOwnInstitution } from '@/session/myCertify.model'

/** What the institution itself keeps up to date. */
type ContactData = Pick<Organization, 'ContactPerson' | 'Mobile' | 'Tel' | 'Email' | 'Website'>

interface MarketEditState extends ContactData {
  /** The whole row as it was read: it goes back with what has changed. */
  Organization?: Organization
  /** Whether the person acts for it; unknown until that has been read. */
  isOwn?: boolean
}

const model = app.model({
  namespace: 'marketEdit',
  state: {} as MarketEditState,
  effects: {
    async getMarketDetail({ data }: { data: Id }, fx) {
      if (!(await isOwnInstitution(fx, data))) return fx.input({ isOwn: false })
      const { Organization } = await institutionService.getToEdit(data)
      const { ContactPerson, Mobile, Tel, Email, Website } = Organization
      fx.input({ Organization, ContactPerson, Mobile, Tel, Email, Website })
    },
    async editMarket({ callback }: { callback: () => void }, fx) {
      const { Organization, ContactPerson, Mobile, Tel, Email, Website } = fx.state
      if (!Organization) return
      const { ID } = Organization
      const changed = { ...Organization, ContactPerson, Mobile, Tel, Email, Website }
      await institutionService.put(ID, { ID, Organization: changed })
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    marketEdit: typeof model
  }
}
