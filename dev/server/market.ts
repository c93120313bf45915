import { paged } from './core/paged'
import type { Query } from './core/query'
import { type Context, fail, get } from './core/route'
import type { Store } from './seed'
import type { StoredInstitution, StoredProduct } from './seed/market'

/** Whether a record belongs to the wanted service type. Lists name it in two ways, and 0 stands for all. */
function isOfType(query: Query, { ServiceCatalogueIDs = '' }: StoredInstitution | StoredProduct) {
  const type = query.text('ServiceCatalogueIDs') || query.text('serviceCatalogueID')
  return !Number(type) || ServiceCatalogueIDs.split(',').includes(type)
}

const equal = (query: Query, name: string, value: unknown) => [undefined, Number(value)].includes(query.number(name))

const isInCity = (query: Query, { ServiceCityValues = '' }: Partial<StoredInstitution> = {}) =>
  !query.text('ServiceCityValues') || ServiceCityValues.split(',').includes(query.text('ServiceCityValues'))

const productsOf = ({ products }: Store, id: number) =>
  products.filter(({ InstitutionID, IsValid }) => InstitutionID === id && IsValid)

const findInstitution = ({ store, id }: Context<unknown>) =>
  store.institutions.find(({ ID }) => String(ID) === id) ?? fail(404, '机构不存在')

const findProduct = ({ store, id }: Context<unknown>) =>
  store.products.find(({ ID }) => String(ID) === id) ?? fail(404, '产品不存在')

const asOrganization = (store: Store, { names: _, ...row }: StoredInstitution) => {
  return { ...row, ProductNum: productsOf(store, row.ID).length }
}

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
  const list = table === 'KXServiceProduct' ? store.products : store.institutions
  const isOfMarket = ['KXServiceProduct', 'KXInstitution', 'KXInstitutionApply'].includes(String(table))
  const record = isOfMarket ? list.find(({ ID }) => ID === Number(id)) : undefined
  if (record) record.ApplyNumber = (record.ApplyNumber ?? 0) + 1
}

const consulted = (record: { Popularity?: number }) => Boolean((record.Popularity = (record.Popularity ?? 0) + 1))

export const marketRoutes = [
  get('Institution/Index/GetPaged', ({ store, query }) => {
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
    const own = store.institutions.find(
      ({ CustomerID, ParkID, Status }) =>
        CustomerID === query.number('CustomerID') && ParkID === query.number('ParkID') && Status === 2,
    )
    return own && asInstitution(store, own)
  }),
  get('Institution/Index/ChangePopularity/:id', ctx => consulted(findInstitution(ctx))),

  get('ServiceProduct/Index/GetPaged', ({ store, query }) => {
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
]
