import type { FlowForm } from '../../src/services/flowForm'
import type { WorkOrder } from '../../src/services/workOrder'
import { type Context, fail } from './core/route'
import { findCatalogue } from './flow/flows'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { StoredInstitution } from './seed/market'
import { newID } from './seed/session'

const PASSED = 2

const isEnrolment = ({ CatalogueID }: WorkOrder) => Number(CatalogueID) === findCatalogue('fwjgrz')?.ID

/** The latest application of a company to offer services; one that was withdrawn counts only if there is no other. */
export function enrolmentOf({ store, query }: Context<unknown>): WorkOrder | undefined {
  const own = store.workOrders.filter(
    order => isEnrolment(order) && Number(order.CustomerID) === query.number('CustomerID'),
  )
  return own.filter(({ Status }) => Status !== -5).at(-1) ?? own.at(-1)
}

/** Lists the companies whose applications have been passed since. Each application then names its institution. */
export function listEnrolled(store: Store): void {
  for (const order of store.workOrders) {
    if (!isEnrolment(order) || order.Status !== 5 || order.BindTableID) continue
    const { FormData = '{}' } = store.flowStates.find(({ ID }) => ID === order.FlowStateID) ?? {}
    const { Controls = [] } = JSON.parse(FormData) as FlowForm
    const control = (code: string) => Controls.find(({ ControlCode }) => ControlCode === code)
    const text = (code: string) => control(code)?.Value ?? ''
    const institution: StoredInstitution = {
      ID: newID(store),
      ParkID: Number(order.ParkID),
      CustomerID: Number(order.CustomerID),
      OrganizationName: text('gsmc'),
      ServiceCatalogueIDs: control('fwlb')?.HidValue,
      ServiceCatalogueNames: text('fwlb'),
      Summary: text('gsjj'),
      Address: text('gsdz'),
      Website: text('gswz'),
      ContactPerson: text('ContactPerson'),
      Mobile: text('ContactMobile'),
      Inputer: order.Inputer,
      InputerID: order.InputerID,
      InputTime: order.InputTime,
      Source: 2,
      Status: PASSED,
      SettleDate: now(),
    }
    store.institutions.push(institution)
    Object.assign(order, { BindTableName: 'KXInstitution', BindTableID: institution.ID })
  }
}

/** Lets the park's staff pass or return an institution that was entered as a record alone; without an id the latest one. */
export function reviewInstitution({ institutions }: Store, { ID, Status = PASSED }: Partial<StoredInstitution>) {
  const institution = ID ? institutions.find(entry => entry.ID === ID) : institutions.at(-1)
  return Object.assign(institution ?? fail(404, '机构不存在'), { Status, SettleDate: now() })
}
