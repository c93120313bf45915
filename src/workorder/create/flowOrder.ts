import type { ContactMsg } from '@/components/form/common.model'
import { isAnonymous } from '@/corekit'
import type { FlowForm } from '@/services/flowForm'
import type { Catalogue } from '@/services/park'
import type { TransitStateRequest } from '@/services/stateFlow'
import type { WorkOrder, WorkOrderCreateRequest } from '@/services/workOrder'
import { currentPark } from '@/session/park'

/** Of the routes that send a new application. */
export const SUBMIT_TRIGGER = 'WorkOrderSubmitTrigger'
export const PENDING_TRIGGER = 'WorkOrderPendingTrigger'

/** An application that came from this app, as a text and its code. */
const FROM_APP = { Sources: 'App', SourcesValue: 2 }
const ANONYMOUS = '匿名提交'
/** Who takes on what nobody has signed. */
const DEFAULT_APPROVERS = [{ ID: 1, Name: 'System' }]

/** What a link to a form says of the order: the record that it is about, and who sees to it. */
export interface LinkedRecord {
  BindTableName: string
  BindTableID: string
  PrincipalUser: string
  PrincipalUserID: string
}

/** What an order says besides what was filled in. */
export interface Known {
  catalogue?: Catalogue
  /** Absent when nobody is signed in. */
  contact?: ContactMsg
}

interface Filled extends Known {
  linked: LinkedRecord
  state: TransitStateRequest
}

const commonFields = ({ catalogue, contact, linked }: Filled): Partial<WorkOrder> => ({
  ParkID: currentPark().ParkID,
  CatalogueID: catalogue?.ID,
  CatalogueName: catalogue?.CatalogName,
  Subject: `【${catalogue?.CatalogName ?? ''}】`,
  CustomerID: contact?.companyID,
  CustomerName: contact?.companyName,
  PrincipalUserID: linked.PrincipalUserID,
})

export function flowOrder(filled: Filled): WorkOrderCreateRequest {
  const { PrincipalUserID: _, ...linked } = filled.linked
  const Order = { ...commonFields(filled), ...linked, ...FROM_APP, ParkName: currentPark().ParkName }
  if (!isAnonymous()) return { Order, State: filled.state }
  return {
    Order: { ...Order, Inputer: ANONYMOUS },
    State: { ...filled.state, DefaultApprovers: DEFAULT_APPROVERS },
  }
}

/** The company that is visited, where the form asks for it. */
const HOST_COMPANY = '受访企业名'

/** The order belongs to the company that is visited, which may not be the person's own. */
export function visitorOrder(filled: Filled): WorkOrderCreateRequest {
  const { Controls } = JSON.parse(filled.state.FormData || '{}') as FlowForm
  const host = Controls?.find(({ ControlName }) => ControlName === HOST_COMPANY)
  const common = commonFields(filled)
  const Order = {
    ...common,
    CustomerID: host?.HidValue || common.CustomerID,
    CustomerName: host ? host.Value : common.CustomerName,
  }
  return { Order, State: filled.state }
}
