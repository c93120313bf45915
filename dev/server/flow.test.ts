// @vitest-environment node
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import type { FlowForm } from '../../src/services/flowForm'
import type { StateRoute, StateVM } from '../../src/services/stateFlow'
import { issueToken } from './core/tokens'
import { startParkServer } from './index'

/**
 * One server serves every test here. It is assigned in beforeAll, which runs before the first
 * beforeEach, so the reset below can rely on it.
 */
let server: Awaited<ReturnType<typeof startParkServer>>
// `void` drops the server from the callback's result, since Vitest takes a function returned by
// beforeAll as its teardown; closing is left to afterAll.
beforeAll(async () => void (server = await startParkServer()))
// Tests file and move orders in the shared park, and some expect exact lists of them, so each one
// starts from a reset park.
beforeEach(() => server.park.reset())
afterAll(() => server.close())

/** Nobody signs in with an empty name. */
async function call(method: string, path: string, body?: object, login = 'linzhixia') {
  // The store is read from the park on each call, so that a login is looked up in what the park
  // holds after the latest reset.
  const { store } = server.park
  // A login that matches no account isn't an error: the request then goes out without an
  // Authorization header, as from somebody unknown.
  const account = store.accounts.find(({ LoginName }) => LoginName === login)
  // The paths given here have no leading slash, so `server.url` has to end in one. The HTTP status
  // isn't checked: a refusal comes back like any other answer, and the tests read its `errmsg`.
  const response = await fetch(server.url + path, {
    method,
    headers: account ? { Authorization: `Bearer ${issueToken(store, account).access_token}` } : {},
    body: body && JSON.stringify(body),
  })
  // Read as text first, because `response.json()` would throw on an empty body; such an answer
  // becomes undefined.
  const text = await response.text()
  return text ? JSON.parse(text) : undefined
}

/**
 * Begins an application as the client does: the code leads to the catalogue and its FlowID, and
 * that to a new state. No order exists yet; the returned Order is just the start of one, to be
 * posted with a route and the form.
 */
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
  // The form is copied before its Controls are replaced, so one vm can be filled several times, as
  // the first test does with 1234.56 and then 750000.
  const form: FlowForm = { ...Flow.Form }
  // A control that `values` doesn't name keeps the value it had.
  form.Controls = form.Controls?.map(control => ({ ...control, Value: values[control.ControlCode] ?? control.Value }))
  return JSON.stringify(form)
}

/**
 * `more` is spread into the body for options such as `IsPreCondition: false`, which leaves only
 * the routes that the sent values open.
 */
const routes = (StateID: number, FormData: string, more = {}): Promise<StateRoute[]> =>
  call('POST', 'StateFlow/FlowProcess/GetStateRoutes', { StateID, FormData, ...more })

test('the values of the form decide between routes of one name, and an order is made once', async () => {
  const { vm, Order } = await open('qykb_hh')
  const StateID = vm.State.ID
  const small = fill(vm, { czze: '1234.56' })
  // Without `IsPreCondition: false` both routes come back, although the amount suits only one of
  // them. They share a name, so from here on only the RouteID tells them apart.
  const all = await routes(StateID, small)
  expect(all.map(({ RouteName }) => RouteName)).toEqual(['提交', '提交'])
  const [route] = await routes(StateID, small, { IsPreCondition: false })
  // The same state with 750000 in place of 1234.56 has to lead to the other route.
  const [other] = await routes(StateID, fill(vm, { czze: '750000' }), { IsPreCondition: false })
  expect(route!.RouteID).not.toBe(other!.RouteID)

  // The route for 750000 is paired with the form that says 1234.56. The server has to compare the
  // two again when the order is posted, and must not rely on the client's choice.
  const State = { StateID, RouteID: other!.RouteID, FormData: small }
  expect((await call('POST', 'WorkOrder/Index/Post', { Order, State })).errmsg).toContain('状态已变更')
  // The refused attempt hasn't used up the state: with the matching route the same state can still
  // be sent.
  const sent = { Order, State: { ...State, RouteID: route!.RouteID } }
  expect(await call('POST', 'WorkOrder/Index/Post', sent)).toMatchObject({ FlowStateID: StateID })
  expect((await call('POST', 'WorkOrder/Index/Post', sent)).errmsg).toContain('已经提交')
  // The refusal alone doesn't prove that nothing was stored, so the orders of this state are
  // counted as well.
  expect(server.park.store.workOrders.filter(({ FlowStateID }) => FlowStateID === StateID)).toHaveLength(1)
})

/** Sends a form along the first route that is open. */
async function send(code: string, values: Record<string, string>, login?: string, more = {}) {
  // Goes the whole way of a client: open, fill, ask for the open routes, post. If no route is
  // open, `route` is undefined and reading its RouteID throws, which fails the test at this point.
  const { vm, Order } = await open(code, login)
  const FormData = fill(vm, values)
  const [route] = await call(
    'POST',
    'StateFlow/FlowProcess/GetStateRoutes',
    { StateID: vm.State.ID, FormData, IsPreCondition: false },
    login,
  )
  const State = { StateID: vm.State.ID, RouteID: route.RouteID, FormData }
  // `more` comes after ParkID and the opened Order, so callers can add fields to the order or
  // replace these.
  return call('POST', 'WorkOrder/Index/Post', { Order: { ...Order, ParkID: 1, ...more }, State }, login)
}

const staff = (body: object) => call('POST', '__dev/staff', body)
const detail = (ID: number, login?: string) => call('GET', `WorkOrder/Index/Get/${ID}`, undefined, login)
/**
 * The values are read from the FormData saved with the state, a JSON string of the whole form, and
 * not from the form in `vm.Flow`. An unknown code gives undefined.
 */
const valueOf = (vm: StateVM, code: string) =>
  (JSON.parse(vm.State.FormData!) as FlowForm).Controls?.find(({ ControlCode }) => ControlCode === code)?.Value

test('a returned application says why, and is sent again as the same one', async () => {
  const { ID, FlowStateID } = await send('qykb_hh', { czze: '33.56' })
  // A route that doesn't start at the present node is refused, and the message names those that
  // do.
  expect((await staff({ order: ID, route: '办结' })).errmsg).toBe('现在可以：受理、退回')
  await staff({ order: ID, route: '退回', reason: '缺少合伙协议' })
  const returned = await detail(ID)
  expect(returned.Order).toMatchObject({ Status: -1, FlowStateStatus: '已退回' })
  // moveState writes the reason of a return into a field of the form itself, so the applicant
  // finds it there and not only in the log.
  expect(valueOf(returned.StateVM, 'thyy')).toBe('缺少合伙协议')

  const [again] = await routes(FlowStateID, returned.StateVM.State.FormData, { IsPreCondition: false })
  // The saved form is edited as text. This works because 33.56 was sent above and `replace`
  // changes its first occurrence.
  const FormData = returned.StateVM.State.FormData.replace('33.56', '40')
  const move = { StateID: FlowStateID, RouteID: again!.RouteID, FormData }
  const moved = await call('POST', 'StateFlow/FlowProcess/TransitState', move)
  // A move changes the node at which the state stands; the state keeps its ID, and the order stays
  // linked to it.
  expect(moved.State.ID).toBe(FlowStateID)
  const { Order, StateVM } = await detail(ID)
  expect(Order.Status).toBe(0)
  expect(valueOf(StateVM, 'czze')).toBe('40')
  // Three entries: the filing, the return and the second sending. The refused 办结 has left none.
  expect(await call('GET', `WorkOrder/Index/GetServiceOrderLog/${ID}`)).toHaveLength(3)
})

test('somebody unknown sends a form with a file, which is closed from then on', async () => {
  const body = new FormData()
  // `size` states the length of the content: 'text' has 4 bytes.
  const fields = { name: '需求.txt', size: '4', file: new Blob(['text']) }
  for (const [name, value] of Object.entries(fields)) body.append(name, value)
  // `call` would turn the body into JSON, so this uses fetch directly, which sets the multipart
  // header with its boundary by itself.
  const upload = await fetch(`${server.url}File/Index/UploadChunk/a1`, { method: 'POST', body })
  const { ID: fileID } = await upload.json()

  const more = { BindTableName: 'KXServiceProduct', BindTableID: '12', Inputer: '匿名提交' }
  const { ID, FlowStateID } = await send('fuwcp', { sscp: '云桌面' }, '', more)
  // The file is attached to the state and not to the order, and only after the form was sent, when
  // the state is already closed to its sender.
  const files = { BindTableName: 'KXFlowState', BindTableID: FlowStateID, CustomType: 7, AddIDs: [fileID] }
  expect(await call('POST', 'File/Index/Post', files, '')).toBe(true)
  expect(server.park.store.workOrders.find(order => order.ID === ID)).toMatchObject({ ...more, Status: 0 })
  // The state has no InputerID. It counted as the sender's own while no order pointed to it; now
  // one does, so no role is left and findState refuses.
  expect((await call('GET', `StateFlow/FlowProcess/GetState?StateID=${FlowStateID}`, undefined, '')).errmsg).toBe(
    '没有权限',
  )
})

test('a data source runs only as it was delivered, and gives its pages', async () => {
  const { vm } = await open('ruzsq')
  // The sources are taken by position: the contacts have to come first in the form's DataSource
  // and the area second.
  const [contacts, area] = vm.Flow.Form!.DataSource!
  const run = (DataSource: object, PageIndex: number) =>
    call('POST', 'StateFlow/FlowProcess/ExecPageSql', { DataSource, Params: { CustomerID: '302' }, PageIndex })
  const first = await run(contacts!, 1)
  const second = await run(contacts!, 2)
  expect(first).toMatchObject({ CurrentPage: 1, TotalPages: 3 })
  // Two contacts of the same name stand on either side of the page break. Their differing IDs show
  // that page 2 goes on from page 1 and doesn't repeat its last row.
  expect(second.Items[0].ContactName).toBe(first.Items.at(-1).ContactName)
  expect(second.Items[0].ID).not.toBe(first.Items.at(-1).ID)
  // Only the CommandText differs from the delivered source, and that is enough for a refusal.
  expect((await run({ ...contacts, CommandText: 'SELECT * FROM SYSAccount' }, 1)).errmsg).toContain('已被修改')
  // ExecSql answers with a bare array of rows, whereas ExecPageSql wraps them in Items with page
  // numbers.
  const rows = await call('POST', 'StateFlow/FlowProcess/ExecSql', { DataSource: area, Params: { Usage: '办公' } })
  expect(rows).toEqual([{ Usage: '办公', Area: '800' }])
})

test('a plain request goes through its flow, too, from the words of its form to the evaluation', async () => {
  const catalogue = await call('GET', 'Park/Catalogue/GetByCode/WYBX')
  const Order = {
    CatalogueID: catalogue.ID,
    CatalogueName: catalogue.CatalogName,
    Subject: '[物业报修] 电梯',
    Description: '按键不亮',
    contactEmail: 'linzhixia@example.com',
    ParkID: '1',
    FormXML: JSON.stringify({ 报修类型: '电梯', 报修物品: '按键', 报修地址: 'A座 3 楼' }),
  }
  // No State is sent along, so the server has to begin one itself. The answer here is the bare ID,
  // not an object as for orders posted with a State.
  const ID: number = await call('POST', 'WorkOrder/Index/Post', { Order })
  const { StateVM } = await detail(ID)
  // FormXML names the fields by their labels, but the values arrive under the codes of the
  // controls.
  expect(['bxlx', 'bxwp', 'bxdz'].map(code => valueOf(StateVM, code))).toEqual(['电梯', '按键', 'A座 3 楼'])

  await staff({ order: ID, route: '受理' })
  await staff({ order: ID, route: '维修完成', costs: [{ FeeName: '按键', TotalAmount: 30.1 }] })
  // Each step loads the application afresh, because the routes on offer depend on the node that
  // the last step reached.
  const take = async (name: string, values = {}) => {
    const { StateVM: vm } = await detail(ID)
    const open = await routes(vm.State.ID, vm.State.FormData)
    const { RouteID } = open.find(({ RouteName }) => RouteName === name)!
    // `fill` copies from `Flow.Form`, so the saved form is put there first. That way earlier
    // answers are sent along again, such as the wxhyy that is checked at the end.
    const form = { ...vm, Flow: { ...vm.Flow, Form: JSON.parse(vm.State.FormData) } }
    const body = { StateID: vm.State.ID, RouteID, FormData: fill(form, values) }
    return call('POST', 'StateFlow/FlowProcess/TransitState', body)
  }
  await take('未修好', { wxhyy: '还是不亮' })
  // 未修好 leads back to where the staff can report the repair as done, with no second 受理.
  expect(await staff({ order: ID, route: '维修完成' })).toMatchObject({ order: { FlowStateStatus: '待确认' } })
  await take('已修好')
  const done = await detail(ID)
  // The flow is rated, so Status 5 comes with TopicStatus 6, which is EVALUATION_OPEN.
  expect(done).toMatchObject({ Order: { Status: 5, TopicStatus: 6 }, Receiver: { RealName: '周远山' } })
  expect(valueOf(done.StateVM, 'wxhyy')).toBe('还是不亮')
  // The second 维修完成 named no costs; the one entry from the first has to remain, neither lost nor
  // doubled.
  expect(await call('GET', `WorkOrder/Index/GetRepairCost?OrderID=${ID}`)).toMatchObject([{ TotalAmount: 30.1 }])

  const topic = { BindTableName: 'KXWorkOrder', BindTableID: ID, Title: '响应及时', IsEvaluate: true, RateScore: 4 }
  await call('POST', 'Interactive/Topic/Post', topic)
  expect((await detail(ID)).Order.TopicStatus).toBe(7)
})

test('only those who look after a company see and decide who visits it', async () => {
  const query = 'GetPaged?Codes=FKYY_fk,FKYY_sfz&CustomerID=301&Status=&IsStateOrder=true'
  // An answer without Items, such as a refusal, counts as an empty list.
  const visits = async (login: string) =>
    ((await call('GET', `WorkOrder/Index/${query}`, undefined, login)).Items ?? []) as {
      Order: { ID: number; Status: number }
    }[]
  const seen = await visits('chengyizhou')
  expect(seen.map(({ Order }) => Order.Status)).toEqual([0, 0, 0, 5, -1])
  expect(await visits('zhouyuan')).toEqual([])
  const { ID } = seen[0]!.Order
  // The order exists, but somebody who may not decide on it is told that it doesn't.
  expect((await call('PUT', `WorkOrder/Index/finish/${ID}`, undefined, 'zhouyuan')).errmsg).toBe('申请不存在')
  expect(await call('PUT', `WorkOrder/Index/finish/${ID}`, undefined, 'chengyizhou')).toBe(true)
  expect((await visits('chengyizhou'))[0]!.Order.Status).toBe(5)
})

test('only those who act for an institution see and handle what it is asked for', async () => {
  // `more` is appended to the query as it stands, so it has to begin with "&".
  const received = async (login: string, more = '') =>
    (
      await call(
        'GET',
        `Institution/Index/GetOrdersByInstitution?InstitutionID=701&codes=fuwsl,fuwcp${more}`,
        undefined,
        login,
      )
    ).Items?.map(({ Order }: { Order: { ID: number } }) => Order.ID) ?? []
  const { ID } = await send('fuwsl', { Description: '迁移数据' }, 'gunanqiao', {
    BindTableName: 'KXInstitutionApply',
    BindTableID: 701,
  })
  // Having sent the request doesn't open the institution's list to the sender; only those who act
  // for the institution get it.
  expect(await received('gunanqiao')).toEqual([])
  expect(await received('linzhixia', '&status=0')).toContain(ID)
  // From this node the staff have no route to take, so the list in the message is 无.
  expect(await staff({ order: ID, route: '受理' })).toMatchObject({ errmsg: '现在可以：无' })

  const take = async (name: string, login: string) => {
    const { StateVM: vm } = await detail(ID, login)
    // If no route has this name, RouteID is undefined and JSON.stringify leaves it out. The
    // request is still sent, so that the server's refusal can be tested.
    const route = vm.Flow.Process.Routes.find(({ RouteName }: { RouteName: string }) => RouteName === name)
    const body = { StateID: vm.State.ID, RouteID: route?.RouteID, FormData: vm.State.FormData }
    return call('POST', 'StateFlow/FlowProcess/TransitState', body, login)
  }
  expect((await take('受理', 'gunanqiao')).errmsg).toContain('状态已变更')
  await take('受理', 'linzhixia')
  expect(await detail(ID, 'gunanqiao')).toMatchObject({ Order: { Status: 1 }, Receiver: { RealName: '林知夏' } })
})

test('a company whose enrolment is passed is listed, and the application names the institution', async () => {
  const { ID } = await send('fwjgrz', { gsmc: '海岬智能装备有限公司' }, 'gunanqiao', { CustomerID: 302 })
  await staff({ order: ID, route: '通过' })
  // Passing the enrolment ties the application to the institution: its BindTableID is then the
  // institution's ID.
  const { BindTableID } = (await detail(ID, 'gunanqiao')).Order
  const own = await call('GET', 'Institution/Index/GetSingle?ParkID=1&CustomerID=302')
  expect(own.Organization).toMatchObject({ ID: BindTableID, OrganizationName: '海岬智能装备有限公司', Status: 2 })
})

// Each row holds a query and the names expected for it, in order. The fourth row asks for two
// catalogues that are marked as hidden in the flows, hence ShowHidCatalogs.
test.each([
  ['status=0', ['访客预约']],
  ['status=-1', ['企业开办', '意见反馈']],
  ['status=5&topicStatus=6', ['停车位申请']],
  ['CatalogueIDs=2512157291839507,2576017197629508&ShowHidCatalogs=true', ['SOHO入驻', 'SOHO入驻']],
  ['codes=WYBX&status=1', ['物业报修', '物业报修']],
])('own applications with %s', async (query, expected) => {
  // toEqual checks number and order, so a change to the seeded applications of user 1001 can mean
  // a change to the rows above.
  const { Items } = await call('GET', `WorkOrder/Index/GetByUser?InputerID=1001&ParkID=1&${query}`)
  expect(Items.map(({ Order }: { Order: { CatalogueName: string } }) => Order.CatalogueName)).toEqual(expected)
})
