/*
 * Serves the market of service institutions and their products: filtered lists, single records,
 * popularity counts and changes by providers. Stored rows are reshaped by asOrganization and
 * asInstitution on the way out, while the finders return the stored objects themselves, so the
 * handlers change the store by writing to them. Changes to existing records and new products pass
 * requireProvider first; a new institution needs only a logged-in user. countApplication is
 * exported for code that takes in applications.
 */
import type { Institution } from '../../src/services/institution'
import type { ServiceProduct } from '../../src/services/serviceProduct'
import { paged } from './core/paged'
import type { Query } from './core/query'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { actsFor } from './flow/access'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { StoredInstitution, StoredProduct } from './seed/market'
import { newID } from './seed/session'

/** Whether a record belongs to the wanted service type. Lists name it in two ways, and 0 stands for all. */
function isOfType(query: Query, { ServiceCatalogueIDs = '' }: StoredInstitution | StoredProduct) {
  // The second name is read only when the first is empty. A text of 0 is not empty, so it wins and
  // then stands for all.
  const type = query.text('ServiceCatalogueIDs') || query.text('serviceCatalogueID')
  // IDs are compared as whole entries of the comma list: type 12 fits 3,12 but not 3,123.
  return !Number(type) || ServiceCatalogueIDs.split(',').includes(type)
}

/**
 * A list filter that passes when the query has no number under this name. The stored value goes
 * through Number, so a number kept as text still matches.
 */
const equal = (query: Query, name: string, value: unknown) => [undefined, Number(value)].includes(query.number(name))

/**
 * The default {} covers a product whose institution is not found: it passes while no city is asked
 * for, and drops out as soon as one is.
 */
const isInCity = (query: Query, { ServiceCityValues = '' }: Partial<StoredInstitution> = {}) =>
  !query.text('ServiceCityValues') || ServiceCityValues.split(',').includes(query.text('ServiceCityValues'))

/**
 * Only valid products count, so ProductNum falls when a product is switched off through
 * ServiceProductValid.
 */
const productsOf = ({ products }: Store, id: number) =>
  products.filter(({ InstitutionID, IsValid }) => InstitutionID === id && IsValid)

/**
 * IDs are compared as text because the id comes from the path. The result is the stored object,
 * not a copy, which ChangePopularity and Put rely on.
 */
const findInstitution = ({ store, id }: Context<unknown>) =>
  store.institutions.find(({ ID }) => String(ID) === id) ?? fail(404, '机构不存在')

const findProduct = ({ store, id }: Context<unknown>) =>
  store.products.find(({ ID }) => String(ID) === id) ?? fail(404, '产品不存在')

/**
 * Takes names out of the row, since asInstitution spreads them at the top level of its answer, and
 * adds ProductNum, computed anew for each answer.
 */
const asOrganization = (store: Store, { names: _, ...row }: StoredInstitution) => {
  return { ...row, ProductNum: productsOf(store, row.ID).length }
}

/**
 * Splits the flat stored row into the nested parts of the answer. An institution added through
 * Post has no names unless its Organization carried them; spreading undefined then adds nothing.
 */
const asInstitution = (store: Store, institution: StoredInstitution) => {
  const { names, RegistDate, BusinessCode, TaxRegistCode, StateTaxCode } = institution
  return {
    ...names,
    Organization: asOrganization(store, institution),
    CompanyRegistration: { RegistDate, BusinessCode },
    CompanyTaxation: { TaxRegistCode, StateTaxCode },
  }
}

/** An application counts for the record that it is bound to. */
export function countApplication(store: Store, table: unknown, id: unknown) {
  // Every table but KXServiceProduct falls to institutions here, so the check on the next line is
  // needed to keep foreign tables from raising the count of an institution that happens to have
  // the same ID.
  const list = table === 'KXServiceProduct' ? store.products : store.institutions
  const isOfMarket = ['KXServiceProduct', 'KXInstitution', 'KXInstitutionApply'].includes(String(table))
  const record = isOfMarket ? list.find(({ ID }) => ID === Number(id)) : undefined
  // An unknown ID is passed over silently, and a missing count starts at 0, so the first
  // application makes it 1.
  if (record) record.ApplyNumber = (record.ApplyNumber ?? 0) + 1
}

/**
 * Raises the count and answers true: the assignment yields the new count, which is 1 on the first
 * visit to a record without Popularity, and Boolean turns it into the answer.
 */
const consulted = (record: { Popularity?: number }) => Boolean((record.Popularity = (record.Popularity ?? 0) + 1))

/** Only who acts for an institution, or has entered it, changes what is its. */
function requireProvider(ctx: Context<unknown>, institution: StoredInstitution | undefined) {
  const account = requireUser(ctx)
  // The one who entered the record is accepted at once; otherwise actsFor decides by the
  // institution's CustomerID.
  const isOwn = institution?.InputerID === account.ID || actsFor(ctx.store, account, institution?.CustomerID)
  // A missing institution is refused like a foreign one, so callers may pass the bare result of
  // find.
  if (!institution || !isOwn) fail(403, '没有权限')
}

const AGREEMENT = `<h3>一、入驻资格</h3><p>服务机构应依法设立，并具备所提供服务的资质。</p>
<h3>二、产品信息</h3><p>发布的名称、价格与说明应当真实，变更时及时更新。</p>
<h3>三、服务承诺</h3><p>收到申请后一个工作日内与申请人联系，并如实记录处理进度。</p>`

export const marketRoutes = [
  get('Institution/Index/GetPaged', ({ store, query }) => {
    // All conditions must hold together. An institution without OrganizationName never appears,
    // even with an empty Key, because the optional call yields undefined.
    const rows = store.institutions.filter(
      institution =>
        isOfType(query, institution) &&
        isInCity(query, institution) &&
        equal(query, 'Status', institution.Status) &&
        equal(query, 'parkID', institution.ParkID) &&
        equal(query, 'inputerID', institution.InputerID) &&
        institution.OrganizationName?.includes(query.text('Key')),
    )
    return paged(
      query,
      rows.map(row => asOrganization(store, row)),
    )
  }),
  get('Institution/Index/Get/:id', ctx => asInstitution(ctx.store, findInstitution(ctx))),
  get('Institution/Index/GetSingle', ({ store, query }) => {
    // Only an institution at Status 2 is found here, so one just added through Post, at Status 1,
    // is not. When none fits, the answer is undefined and not a 404.
    const own = store.institutions.find(
      ({ CustomerID, ParkID, Status }) =>
        CustomerID === query.number('CustomerID') && ParkID === query.number('ParkID') && Status === 2,
    )
    return own && asInstitution(store, own)
  }),
  get('Institution/Index/ChangePopularity/:id', ctx => consulted(findInstitution(ctx))),

  post<Partial<Institution>>('Institution/Index/Post', ctx => {
    const account = requireUser(ctx)
    const { store, body } = ctx
    if (!body.Organization?.OrganizationName) return fail(400, '请填写公司名称')
    const names = { Inputer: account.RealName, InputerID: account.ID, InputTime: now() }
    const ID = newID(store)
    // The order of the spreads matters: ID, Source, Status and the fields about the person who
    // enters it come last and override the same fields in the request.
    store.institutions.push({
      ...body.Organization,
      ...names,
      ID,
      ParkID: Number(body.Organization.ParkID),
      Source: 2,
      Status: 1,
    })
    return ID
  }),
  put<Partial<Institution>>('Institution/Index/Put/:id', ctx => {
    const institution = findInstitution(ctx)
    requireProvider(ctx, institution)
    Object.assign(institution, ctx.body.Organization)
    return true
  }),

  get('ServiceProduct/Index/GetPaged', ({ store, query }) => {
    // Compared as text, true or false; an empty text keeps valid and invalid products alike. The
    // city is not a field of the product here but is looked up on its institution.
    const isValid = query.text('IsValid')
    const rows = store.products.filter(
      product =>
        isOfType(query, product) &&
        isInCity(
          query,
          store.institutions.find(({ ID }) => ID === product.InstitutionID),
        ) &&
        equal(query, 'Status', product.Status) &&
        equal(query, 'parkID', product.ParkID) &&
        equal(query, 'institutionID', product.InstitutionID) &&
        equal(query, 'chargeMode', product.ChargeMode) &&
        (!isValid || String(product.IsValid) === isValid) &&
        product.ProductName.includes(query.text('Key')),
    )
    return paged(query, rows)
  }),
  get('ServiceProduct/Index/Get/:id', findProduct),
  get('ServiceProduct/Index/ChangePopularity/:id', ctx => consulted(findProduct(ctx))),
  post<Partial<ServiceProduct>>('ServiceProduct/Index/Post', ctx => {
    const { store, body } = ctx
    const institution = store.institutions.find(({ ID }) => ID === Number(body.InstitutionID))
    // Comes before the product name is checked, so a person without rights gets 403 whatever the
    // body holds. It also runs requireUser, which is why ctx.account can be asserted below.
    requireProvider(ctx, institution)
    if (!body.ProductName) return fail(400, '请填写产品名称')
    // The fields after the spread override the request: both counts start at 0 and Status is 2
    // from the outset.
    const product = {
      ...(body as ServiceProduct),
      ID: newID(store),
      ParkID: Number(body.ParkID),
      InstitutionID: Number(body.InstitutionID),
      Popularity: 0,
      ApplyNumber: 0,
      Status: 2,
      ValidTime: now(),
      InputerID: ctx.account!.ID,
    }
    store.products.push(product)
    return product
  }),
  post<{ IsValid?: boolean; ProductIDs?: number[] }>('ServiceProduct/Index/ServiceProductValid', ctx => {
    const { store, body } = ctx
    const products = store.products.filter(({ ID }) => body.ProductIDs?.includes(ID))
    for (const product of products) {
      // Checked for each product, as the IDs may belong to different institutions. Products
      // handled before a refused one have already been changed.
      requireProvider(
        ctx,
        store.institutions.find(({ ID }) => ID === product.InstitutionID),
      )
      // Anything but a literal true switches the product off, and ValidTime is renewed in both
      // cases.
      Object.assign(product, { IsValid: body.IsValid === true, ValidTime: now() })
    }
    // False means that none of the IDs was found, or that no IDs were sent.
    return products.length > 0
  }),
  get('ServiceProduct/Index/GetConfig', () => ({ Agree: AGREEMENT })),
]
