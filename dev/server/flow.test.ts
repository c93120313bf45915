import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import type { FlowForm } from '../../src/services/flowForm'
import type { StateRoute, StateVM } from '../../src/services/stateFlow'
import { issueToken } from './core/tokens'
import { startParkServer } from './index'

let server: Awaited<ReturnType<typeof startParkServer>>
beforeAll(async () => void (server = await startParkServer()))
beforeEach(() => server.park.reset())
afterAll(() => server.close())

/** Nobody signs in with an empty name. */
async function call(method: string, path: string, body?: object, login = 'linzhixia') {
  const { store } = server.park
  const account = store.accounts.find(({ LoginName }) => LoginName === login)
  const response = await fetch(server.url + path, {
    method,
    headers: account ? { Authorization: `Bearer ${issueToken(store, account).access_token}` } : {},
    body: body && JSON.stringify(body),
  })
  const text = await response.text()
  return text ? JSON.parse(text) : undefined
}

async function open(code: string, login?: string) {
  const { FlowID, Catalog } = await call('GET', `WorkOrder/Index/GetCatalogDTO?catalogueCode=${code}`, undefined, login)
  const vm: StateVM = await call('POST', 'StateFlow/FlowProcess/CreateState', { FlowID }, login)
  return {
    vm,
    Order: { CatalogueID: Catalog.ID, CatalogueName: Catalog.CatalogName, Subject: `【${Catalog.CatalogName}】` },
  }
}

/** The form as the client sends it, with some values. */
function fill({ Flow }: StateVM, values: Record<string, string>): string {
  const form: FlowForm = { ...Flow.Form }
  form.Controls = form.Controls?.map(control => ({ ...control, Value: values[control.ControlCode] ?? control.Value }))
  return JSON.stringify(form)
}

const routes = (StateID: number, FormData: string, more = {}): Promise<StateRoute[]> =>
  call('POST', 'StateFlow/FlowProcess/GetStateRoutes', { StateID, FormData, ...more })

test('the values of the form decide between routes of one name, and an order is made once', async () => {
  const { vm, Order } = await open('qykb_hh')
  const StateID = vm.State.ID
  const small = fill(vm, { czze: '1234.56' })
  const all = await routes(StateID, small)
  expect(all.map(({ RouteName }) => RouteName)).toEqual(['提交', '提交'])
  const [route] = await routes(StateID, small, { IsPreCondition: false })
  const [other] = await routes(StateID, fill(vm, { czze: '750000' }), { IsPreCondition: false })
  expect(route!.RouteID).not.toBe(other!.RouteID)

  const State = { StateID, RouteID: other!.RouteID, FormData: small }
  expect((await call('POST', 'WorkOrder/Index/Post', { Order, State })).errmsg).toContain('状态已变更')
  const sent = { Order, State: { ...State, RouteID: route!.RouteID } }
  expect(await call('POST', 'WorkOrder/Index/Post', sent)).toMatchObject({ FlowStateID: StateID })
  expect((await call('POST', 'WorkOrder/Index/Post', sent)).errmsg).toContain('状态已变更')
  expect(server.park.store.workOrders.filter(({ FlowStateID }) => FlowStateID === StateID)).toHaveLength(1)
})
