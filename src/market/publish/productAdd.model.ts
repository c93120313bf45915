/*
 * Holds the form for a new product, fills in what is known beforehand and sends the result.
 * initPage starts all reads at once: the institution with the person's contact data, the
 * agreement, and the dictionaries to choose from. addProduct later turns the state into one
 * request, for which it first needs the catalogue of the park.
 */
import type { Contact } from '@/components/form'
import { app, Refusal, type Id } from '@/corekit'
import { institutionService, type Institution } from '@/services/institution'
import { parkCatalogueService } from '@/services/park'
import { serviceProductService } from '@/services/serviceProduct'
import { tagService, type Tag } from '@/services/tag'
import { isOwnInstitution } from '@/session/myCertify.model'
import { currentPark } from '@/session/park'
import { TYPES } from '../serviceTypes'
import type { PriceChoice } from './priceFault'

interface ProductAddState extends Contact, PriceChoice {
  ProductName?: string
  chosenCatalogue?: Tag[]
  chosenObject?: Tag[]
  Summary?: string
  /** Whether a logo is there, or on its way. */
  hasLogo?: boolean
  /**
   * Starts as true in the model, so the box is ticked until the person clears it.
   */
  isAgree: boolean
  /** Absent until it has come: before that nothing can be published. */
  institution?: Institution
  /** Whether the person acts for it; unknown until that has been read. */
  isOwn?: boolean
  /** What the publisher agrees to. */
  agreementConfig?: { Agree?: string }
  /**
   * This and the two lists below are undefined until read, and empty when the dictionary has no
   * tags.
   */
  units?: Tag[]
  objects?: Tag[]
  catalogues?: Tag[]
}

const FROM_APP = 2

/** The dictionaries from which the person chooses. */
const CLASSES = { units: 'INSTITUTION/jiagdw', objects: 'INSTITUTION/fuwdx', catalogues: TYPES }

/** What is missing is asked for again where the person needs it. */
const silently = () => undefined

/**
 * join() puts commas between: tags with the ids 5 and 8 give '5,8', none give an empty text.
 * `names` keeps the same order, so each name stands at the place of its id.
 */
const ids = (tags: readonly Tag[] = []) => tags.map(({ ID }) => ID).join()
const names = (tags: readonly Tag[] = []) => tags.map(({ TagName }) => TagName).join()

const model = app.model({
  namespace: 'productAdd',
  state: { isAgree: true } as ProductAddState,
  effects: {
    initPage({ data: { institutionID } }: { data: { institutionID: Id } }, fx) {
      // Unlike the reads below, this one gets no silent `fail`: without the institution nothing
      // can be published.
      fx.put({ type: 'getInstitutionByID', data: institutionID })
      fx.put({ type: 'getAgreementConfig', fail: silently })
      // The keys of CLASSES are also the fields that getTag fills, so a new dictionary needs a
      // field of the same name in the state.
      for (const map of Object.keys(CLASSES)) fx.put({ type: 'getTag', map, fail: silently })
    },
    async getAgreementConfig(_: object, fx) {
      fx.input({ agreementConfig: (await serviceProductService.getConfig()) ?? undefined })
    },
    async getTag({ map }: { map: keyof typeof CLASSES }, fx) {
      fx.input({ [map]: (await tagService.getTagByTagClass(CLASSES[map])) || [] })
    },

    /** Fills in what the person hasn't typed yet. */
    async getInstitutionByID({ data: id }: { data: Id }, fx) {
      // Settled first, so the details of an institution for which the person doesn't act aren't
      // requested.
      if (!(await isOwnInstitution(fx, id))) return fx.input({ isOwn: false })
      // Both run side by side, and both must be done before the lines below: the user is selected
      // from what getCurrentUser has stored.
      const [institution] = await Promise.all([
        institutionService.getInstitutionByID(id),
        fx.put({ type: 'user/getCurrentUser' }),
      ])
      const { RealName, Mobile, Email } = fx.select('user') ?? {}
      // Read after the waiting, so that what was typed in the meantime is kept. With `||`, a field
      // that was emptied counts as not filled in and takes the person's own data.
      const { contactName, contactMobile, contactEmail, institutionName } = fx.state
      fx.input({
        institution,
        contactName: contactName || RealName,
        contactMobile: contactMobile || Mobile,
        contactEmail: contactEmail || Email,
        institutionName:
          institutionName || institution.OrganizationNameNew || institution.Organization.OrganizationName,
      })
    },

    async addProduct({ callback }: { callback: (id: number) => void }, fx) {
      const { state } = fx
      const catalogue = await parkCatalogueService.getCateByCode('SERVICEPRODUCT')
      // The product is filed under this catalogue, so a park without one is refused before
      // anything is sent.
      if (!catalogue) throw new Refusal('当前园区暂不能发布服务产品')
      const created = await serviceProductService.post({
        CatalogueID: catalogue.ID,
        CatalogueName: catalogue.CatalogName,
        ProductName: state.ProductName,
        ServiceCatalogueIDs: ids(state.chosenCatalogue),
        ServiceCatalogueNames: names(state.chosenCatalogue),
        ServiceObjectIDs: ids(state.chosenObject),
        ServiceObjectNames: names(state.chosenObject),
        ChargeMode: state.chosenChargeMode?.ID,
        MinPrice: state.MinPrice,
        MaxPrice: state.MaxPrice,
        PriceUnit: state.chosenUnit?.TagName,
        PriceUnitID: state.chosenUnit?.ID,
        Source: FROM_APP,
        Summary: state.Summary,
        ContactPerson: state.contactName,
        Mobile: state.contactMobile,
        Email: state.contactEmail,
        InstitutionName: state.institutionName,
        InstitutionID: state.institution?.Organization.ID,
        IsRecommend: false,
        IsValid: true,
        ParkID: currentPark().ParkID,
      })
      // Reached only when the product has been created; a failed request ends the effect before
      // it.
      callback((created as { ID: number }).ID)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    productAdd: typeof model
  }
}
