/*
 * Holds the entry form of a service institution and turns it into the request that creates one.
 * getMarketInInitMsg brings the picker options and fills in the applicant from the account; the
 * page then edits the state, and commitFrom reads the whole of it when the form is sent. The user
 * model is imported for its effect, as the applicant's name and number come from its state.
 */
import '@/session/user.model'
import { app } from '@/corekit'
import { institutionService } from '@/services/institution'
import { parkCatalogueService } from '@/services/park'
import { tagService, type Tag } from '@/services/tag'
import { currentPark } from '@/session/park'
import { CITIES, TYPES } from '../serviceTypes'

/** What is typed into one line each. */
export interface TypedFields {
  organizationName: string
  organizationAbbr: string
  businessCode: string
  stateTaxCode: string
  contactPerson: string
  mobile: string
  tel: string
  email: string
  address: string
  website: string
  officialAccount: string
  microBlog: string
}

interface MarketInState extends TypedFields {
  typeTag?: Tag
  /** "yyyy-MM-dd". */
  registDate: string
  /** Names joined by a dash, ids by a comma: a province, or a city with its province. */
  cityName: string
  /**
   * Absent, not empty, while no city is chosen; the page splits it at the commas.
   */
  cityID?: string
  summary: string
  /** The person who applies. */
  contactName?: string | null
  contactMobile?: string | null
  isEdit: boolean
  /**
   * Undefined until the types have come, which the page takes as not loaded.
   */
  marketInTags?: Tag[]
  serviceCityTags?: Tag[]
}

const EMPTY: MarketInState = {
  organizationName: '',
  organizationAbbr: '',
  businessCode: '',
  stateTaxCode: '',
  contactPerson: '',
  mobile: '',
  tel: '',
  email: '',
  address: '',
  website: '',
  officialAccount: '',
  microBlog: '',
  registDate: '',
  cityName: '',
  summary: '',
  isEdit: false,
}

/** A company is entered as a service institution, and waits for the park's review. */
const model = app.model({
  namespace: 'marketIn',
  state: EMPTY,
  effects: {
    /** Fills in what the person hasn't typed yet. */
    async getMarketInInitMsg(_: object, fx) {
      // Both requests run side by side, but the user may be read from the state just after this
      // wait, since getCurrentUser is what brings it up to date.
      const [tags] = await Promise.all([
        tagService.getTagMutiple({ tagClass: `${TYPES},${CITIES}` }),
        fx.put({ type: 'user/getCurrentUser' }),
      ])
      const { RealName, Mobile } = fx.select('user') ?? {}
      // The applicant's fields use || so that an empty text is filled in as well as an absent one,
      // while a typed value wins. A second load, as from the type picker, therefore doesn't
      // overwrite typing.
      fx.input({
        marketInTags: tags?.[TYPES],
        serviceCityTags: tags?.[CITIES],
        contactName: fx.state.contactName || RealName,
        contactMobile: fx.state.contactMobile || Mobile,
      })
    },

    async commitFrom({ callback }: { callback: (id: number) => void }, fx) {
      const { state } = fx
      // The post needs this catalogue's name and id, so it is fetched first. If none is found,
      // both are undefined and the post still goes out.
      const catalogue = await parkCatalogueService.getCateByCode('FWGL')
      // These values are sent twice, spread into Organization and as a record of their own.
      // Building them once keeps the two copies equal.
      const registration = { RegistDate: state.registDate, BusinessCode: state.businessCode }
      const taxation = { StateTaxCode: state.stateTaxCode }
      const Organization = {
        CatalogueName: catalogue?.CatalogName,
        CatalogueID: catalogue?.ID,
        Summary: state.summary,
        OrganizationName: state.organizationName,
        OrganizationAbbr: state.organizationAbbr,
        ContactPerson: state.contactPerson,
        Mobile: state.mobile,
        Tel: state.tel,
        Email: state.email,
        Address: state.address,
        Website: state.website,
        OfficialAccount: state.officialAccount,
        MicroBlog: state.microBlog,
        ApplyMobile: state.contactMobile ?? '',
        ServiceCatalogueIDs: state.typeTag && String(state.typeTag.ID),
        ServiceCatalogueNames: state.typeTag?.TagName,
        ServiceCityValues: state.cityID,
        ServiceCitys: state.cityName,
        ParkID: currentPark().ParkID,
        ...registration,
        ...taxation,
      }
      // The argument is awaited before the call, so a post that throws skips the callback.
      callback(
        await institutionService.post({ Organization, CompanyRegistration: registration, CompanyTaxation: taxation }),
      )
    },
  },
})

declare module '@/corekit' {
  interface Models {
    marketIn: typeof model
  }
}
