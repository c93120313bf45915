import type { WorkOrder } from '../../../src/services/workOrder'
import type { Store } from '../seed'

const OF_INSTITUTIONS = ['KXInstitution', 'KXInstitutionApply']

/** The institution that an application is for, by itself or by its product. */
export function providerOf({ institutions, products }: Store, { BindTableName = '', BindTableID }: WorkOrder) {
  const product = products.find(({ ID }) => ID === Number(BindTableID))
  const id = BindTableName === 'KXServiceProduct' ? product?.InstitutionID : Number(BindTableID)
  const isOfMarket = BindTableName === 'KXServiceProduct' || OF_INSTITUTIONS.includes(BindTableName)
  return isOfMarket ? institutions.find(({ ID }) => ID === id) : undefined
}
