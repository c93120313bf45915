/*
 * Runs actions through small models made for the purpose and checks what becomes of lists,
 * failures, loading signs and the states of several pages. An action goes through `dispatch`, or
 * through `run` with a caller that stands in for a page; its effect fetches, waits or throws as
 * the action's own fields say, and the state is then read with `reach`. The shared models `list`
 * and `form` keep their state from one test to the next, so the list tests begin by loading a
 * first page.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { ServiceError, type PagedResult } from '../http'
import { toast } from '../overlay/toast'
import { press } from '../waiting'
import { dispatch, model } from './app'
import { Scope } from './instance'
import { borrow, hold, reach } from './registry'
import { run, type Caller } from './run'
import { setOpenScopes } from './scope'
import type { AnyAction } from './types'

// The kit never finishes loading, so nothing that waits for it goes on during these tests.
vi.mock('../overlay/loadKit', () => ({ loadKit: () => new Promise(() => undefined) }))
const fail = vi.spyOn(toast, 'fail').mockImplementation(() => undefined)
afterEach(() => vi.clearAllMocks())

interface Row {
  ID: number
}

/**
 * `TotalItems` fits two rows a page, so 3 pages make 6; a test with another page size has to
 * override it.
 */
const page = (number: number, ids: number[], total = 3): PagedResult<Row> => ({
  Items: ids.map(ID => ({ ID })),
  CurrentPage: number,
  TotalPages: total,
  TotalItems: total * 2,
})

model({
  namespace: 'list',
  shared: true,
  state: {} as { Items?: Row[]; hasMore?: boolean; refreshing?: boolean; CurrentPage?: number; TotalPages?: number },
  effects: {
    // The action brings its own answer, so a test decides when it arrives, apart from the order in
    // which the requests begin.
    async load({ answer, pages }: { answer: Promise<PagedResult<Row>>; pages?: number }, fx) {
      await fx.page(() => answer, { pages })
    },
  },
})
const list = () => reach('list')?.state as { Items: Row[]; hasMore: boolean; CurrentPage: number; TotalPages: number }
const load = (answer: PagedResult<Row> | Promise<PagedResult<Row>>, pages?: number) =>
  dispatch({ type: 'list/load', answer: Promise.resolve(answer), pages })
const ids = () => list().Items.map(({ ID }) => ID)

test('rows are filed by page, and a page that comes again doubles nothing', async () => {
  await load(page(1, [1, 2]))
  await load(page(2, [3, 4]))
  await load(page(3, [5]))
  expect(list().hasMore).toBe(false)
  // A row goes, another one is replaced by a copy; then page 2 is loaded again.
  void dispatch({
    type: 'list/input',
    data: {
      Items: list()
        .Items.slice(1)
        .map(row => ({ ...row })),
    },
  })
  await load(page(2, [3, 4, 9]))
  expect(ids().slice(0, 1)).toEqual([2])
  // The first page loaded anew replaces the whole list, so rows of pages 2 and 3 go too, and page
  // 1 of 3 leaves more to load.
  await load(page(1, [7, 8]))
  expect(ids()).toEqual([7, 8])
  expect(list().hasMore).toBe(true)
})

test('an answer without rows ends the list on a later page, and empties it on the first', async () => {
  await load(page(1, [1, 2]))
  for (const Items of ['' as const, undefined]) {
    await load({ ...page(2, [], 2), Items })
    expect(ids()).toEqual([1, 2])
  }
  await load({ CurrentPage: 1, TotalPages: 0 })
  expect(ids()).toEqual([])
})

test('several pages in one request count as that many pages', async () => {
  // Seven rows in pages of four make 2 pages. Counted in the usual pages of two they make 4, and
  // the four rows that came fill pages 1 and 2, which is why page 2 can later be replaced alone.
  await load({ ...page(1, [1, 2, 3, 4], 2), TotalItems: 7 }, 2)
  expect(list()).toMatchObject({ CurrentPage: 2, TotalPages: 4, hasMore: true })
  await load(page(3, [5, 6], 4))
  await load(page(2, [30, 40], 4))
  expect(ids()).toEqual([1, 2, 30, 40, 5, 6])
})

test('a server that gives one page where two were asked for is asked for the second one', async () => {
  await load(page(1, [1, 2], 2))
  await load(page(2, [3, 4], 2))
  const Items = list().Items.map(row => (row.ID === 1 ? { ...row } : row))
  void dispatch({ type: 'list/input', data: { Items } })
  // Two pages were asked for, but 4 rows in 2 pages means the server kept to two rows a page.
  // Counting this as two pages would give `CurrentPage` 2, and the second page would never be
  // asked for.
  await load({ ...page(1, [1, 2], 2), TotalItems: 4 }, 2)
  expect(list()).toMatchObject({ CurrentPage: 1, hasMore: true })
})

test('an answer that a later request has overtaken is dropped, also after init', async () => {
  let answerLate = (_: PagedResult<Row>) => {}
  // The promise hands over `resolve` while it is being made, so `answerLate` is ready at once.
  // This request takes its number before `init`; as `init` leaves the numbers alone, the next load
  // gets a higher one and row 99 counts as late.
  const late = load(new Promise(resolve => (answerLate = resolve)))
  void dispatch({ type: 'list/init' })
  await load(page(1, [1]))
  answerLate(page(1, [99]))
  await late
  expect(ids()).toEqual([1])
})

interface Inner extends AnyAction {
  type: 'send' | 'input'
}

model({
  namespace: 'form',
  shared: true,
  state: {},
  effects: {
    // Fails only after a turn of the promise queue, as a real request would, and with the very
    // error that the action carries, so tests can compare it by identity.
    async send({ cause }: { cause: unknown }, fx) {
      fx.put({ type: 'showLoading' })
      await Promise.resolve()
      throw cause
    },
    async outer({ inner }: { inner: Inner }, fx) {
      await fx.put(inner)
    },
    async forgiving({ inner }: { inner: Inner }, fx) {
      await Promise.resolve(fx.put(inner)).catch(() => undefined)
    },
    async wait({ until }: { until: Promise<void> }) {
      await until
    },
    // Ends without waiting for the inner action, whose failure therefore comes after this effect
    // is over and doesn't reject it.
    async careless({ inner }: { inner: Inner }, fx) {
      fx.put(inner)
    },
  },
})

/** Dispatches as a page does. */
const dispatchFrom = (caller: Caller, action: AnyAction) => run(action, undefined, { caller, root: action })

/**
 * A real timer lets the queued promise callbacks run first, including failures that no awaited
 * promise leads to.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 10))
const refusal = () => new ServiceError('库存不足', { status: 400, write: true })

test('a refused write shows one message, whoever waits for it, unless an effect forgives it', async () => {
  const inner = () => ({ type: 'send', cause: refusal() })
  // With `outer` the failure rejects both actions, with `careless` only the inner one; either way
  // the message must appear once, not once for each action.
  for (const type of ['form/outer', 'form/careless']) {
    const action = { type, inner: inner() }
    // A button waits for the end of what it started; that doesn't make it answer for the failure.
    await Promise.resolve(dispatch(action)).catch(() => undefined)
    await settle()
    expect(fail, type).toHaveBeenCalledExactlyOnceWith('库存不足')
    fail.mockClear()
  }
  await dispatch({ type: 'form/forgiving', inner: inner() })
  await settle()
  expect(fail).not.toHaveBeenCalled()
  expect(reach('form')?.state).toMatchObject({ showloading: false })
})

test('callbacks get the text, the inner one and the outer one, and then no toast appears', async () => {
  const texts: string[] = []
  const note = (errmsg: string) => void texts.push(errmsg)
  const action = { type: 'form/outer', fail: note, inner: { type: 'send', cause: refusal(), fail: note } }
  await Promise.resolve(dispatch(action)).catch(() => undefined)
  await settle()
  expect(texts).toEqual(['库存不足', '库存不足'])
  expect(fail).not.toHaveBeenCalled()
})

test('a failed read is told to the page that asked, with the action that it dispatched', async () => {
  const readFailed = vi.fn<Caller['readFailed']>()
  const root = { type: 'form/outer', inner: { type: 'send', cause: new ServiceError('读不到') } }
  await Promise.resolve(dispatchFrom({ isOpen: true, readFailed }, root)).catch(() => undefined)
  await settle()
  // The inner action failed, yet the page gets the outer one: that is what it dispatched and can
  // dispatch again.
  expect(readFailed).toHaveBeenCalledExactlyOnceWith(root.inner.cause, root)
  expect(fail).not.toHaveBeenCalled()
})

test('pages that share a request all hear of its failure, also beside one that takes it itself', async () => {
  const readFailed = vi.fn<Caller['readFailed']>()
  // One error object for all three actions stands for one request that they share. The first has a
  // `fail` callback and drops out, so only the other two reach `readFailed`.
  const cause = new ServiceError('读不到')
  const caller: Caller = { isOpen: true, readFailed }
  void dispatchFrom(caller, { type: 'form/send', cause, fail: () => undefined })
  void dispatchFrom(caller, { type: 'form/send', cause })
  void dispatchFrom(caller, { type: 'form/outer', inner: { type: 'send', cause } })
  await settle()
  expect(readFailed.mock.calls.map(([, { type }]) => type)).toEqual(['form/send', 'form/outer'])
})

test('what a person has asked for is told, whichever request fails, and nobody remembers it', async () => {
  const readFailed = vi.fn<Caller['readFailed']>()
  const failingRead = () => {
    const inner = { type: 'send', cause: new ServiceError('读不到') }
    return Promise.resolve(dispatchFrom({ isOpen: true, readFailed }, { type: 'form/outer', inner })).catch(() => {})
  }
  // This read starts before the loading sign appears, so it doesn't count as asked for and goes to
  // `readFailed`, though it fails while the sign is up.
  const own = failingRead()
  toast.loading('提交中...')
  await own
  await settle()
  expect(fail).not.toHaveBeenCalled()
  expect(readFailed).toHaveBeenCalledOnce()
  const afterWait = async () => {
    await Promise.resolve()
    await failingRead()
  }
  // The first pass has no press and relies on the sign that is still up; `toast.hide` then leaves
  // the other two to `press` alone, the last of them reading only after a wait. `readFailed` stays
  // at its one earlier call.
  for (const ask of [failingRead, () => press(failingRead), () => press(afterWait)]) {
    await ask()
    await settle()
    toast.hide()
    expect(fail).toHaveBeenCalledExactlyOnceWith('读不到')
    expect(readFailed).toHaveBeenCalledOnce()
    fail.mockClear()
  }
})

test('what is read after something was sent is read again without sending that again', async () => {
  const readFailed = vi.fn<Caller['readFailed']>()
  const inner = { type: 'send', cause: new ServiceError('读不到') }
  await press(() => dispatchFrom({ isOpen: true, readFailed }, { type: 'form/careless', inner }))
  await settle()
  expect(fail).not.toHaveBeenCalled()
  // The effect had ended before its inner read failed, so the page is given `form/send`, with the
  // namespace filled in, and not `form/careless`, which would do everything again.
  expect(readFailed.mock.calls.map(([, { type }]) => type)).toEqual(['form/send'])
})

test('a loading sign ends with the effect that it was shown for, however that ends', async () => {
  const caller: Caller = { isOpen: true, readFailed: () => undefined }
  let answer = () => {}
  toast.loading('提交中...')
  void dispatchFrom(caller, { type: 'form/input', data: {} })
  // The sign belongs to this effect, the first one dispatched after it appeared. Neither the plain
  // reducer before nor the shorter effect after may take it down.
  const sent = dispatchFrom(caller, { type: 'form/wait', until: new Promise<void>(resolve => (answer = resolve)) })
  await dispatchFrom(caller, { type: 'form/careless', inner: { type: 'input', data: {} } })
  await settle()
  expect(toast.isLoading).toBe(true)
  answer()
  await sent
  await settle()
  expect(toast.isLoading).toBe(false)
})

// Without `shared`, each scope that holds the model has an instance of its own.
model({ namespace: 'record', state: { ID: 0 } })

test('each opened page has its own record; others reach the nearest one beneath, outsiders the one in front', () => {
  const [home, first, comments, second] = [new Scope(), new Scope(), new Scope(), new Scope()]
  setOpenScopes([home, first, comments, second])
  const lower = hold('record', first)
  const upper = hold('record', second)
  const input = (ID: number, from?: Scope) =>
    run({ type: 'record/input', data: { ID } }, undefined, {
      caller: from && { scope: from, isOpen: true, readFailed: () => undefined },
      root: { type: '' },
    })
  // `comments` holds no record, so the search goes down to `first` and sets 1 there, passing over
  // `second`, which lies above. Without a caller, the 3 further on goes to `second`, the
  // frontmost.
  void input(1, comments)
  void input(2, second)
  expect([lower.state, upper.state]).toEqual([{ ID: 1 }, { ID: 2 }])
  void input(3)
  expect(upper.state).toEqual({ ID: 3 })
  expect(borrow('record', comments)).toBe(lower)
  // A page that only reads the record, with nobody beneath who has one, gets its own.
  expect(borrow('record', home)).not.toBe(lower)
})
