// @vitest-environment jsdom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { PagedResult } from '../http'
import { dispatch, model } from '../model/app'
import { history } from '../router/history'
import { Route } from '../router/routes'
import { pageStack } from '../router/stack'
import { ListBase } from './ListBase'
import { PageBase } from './PageBase'
import { PageStack } from './PageStack'
import { template } from './template'

type Rows = PagedResult<{ ID: number }>

/**
 * Stands in for the server and gets the number of the wanted page. Clearing the mocks after a test
 * wipes the recorded calls but not the behaviour, so each test sets its own answer first.
 */
const answer = vi.fn<(page: number) => Promise<Rows>>()
/**
 * Called once per drawing of a row, so its count shows which rows React has drawn again and which
 * the memoised row has kept.
 */
const drawn = vi.fn<(id: number) => void>()

const testRows = model({
  namespace: 'testRows',
  state: {} as Rows & { mark?: string },
  effects: {
    async load({ page }: { page: number }, fx) {
      await fx.page(() => answer(page))
    },
  },
})
declare module '../model/models' {
  interface Models {
    testRows: typeof testRows
  }
}

class RowsPage extends ListBase<'testRows', never, { told: () => void }> {
  override componentDidMount() {
    this.load(1)
  }
  override load(page: number) {
    return this.dispatch({ type: 'load', page })
  }
  override renderItemsContent({ ID }: { ID: number }) {
    drawn(ID)
    // A tap on a row asks for page 1 again while rows are shown, which is how the second test
    // brings about a failed refresh.
    return <p onClick={() => this.load(1)}>{ID}</p>
  }
}
const EmbeddedRows = template(RowsPage, 'testRows')

class OuterPage extends PageBase {
  override renderBody() {
    return this.renderEmbeddedView(EmbeddedRows, { told: () => undefined })
  }
}

/** Scrolls to the end of the list, if anything waits there. */
let scroll = () => {}
/**
 * Unlike the browser's observer it reports nothing by itself, so more comes only when a test calls
 * `scroll`. Once the end of the list has gone, `disconnect` leaves `scroll` without effect.
 */
class Observer {
  constructor(tell: (entries: { isIntersecting: boolean }[]) => void) {
    scroll = () => tell([{ isIntersecting: true }])
  }
  observe() {}
  disconnect() {
    scroll = () => {}
  }
}

const root = createRoot(document.body.appendChild(document.createElement('div')))
const count = () => document.querySelectorAll('p').length
/**
 * Ids differ between pages, as rows are keyed by them: page 1 starts at 1000, page 2 at 2000.
 */
const page = (CurrentPage: number, size: number, TotalPages = 1): Rows => ({
  Items: Array.from({ length: size }, (_, i) => ({ ID: CurrentPage * 1000 + i })),
  CurrentPage,
  TotalPages,
})
const open = () =>
  act(async () => {
    pageStack.start(() => (
      <Route path="/list" component={OuterPage}>
        {({ path }) => <Route path={`${path}/above`} component={PageBase as never} />}
      </Route>
    ))
    history.replace('/list')
    root.render(<PageStack />)
  })

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.stubGlobal('IntersectionObserver', Observer)
})
afterEach(async () => {
  await act(async () => root.render(null))
  vi.clearAllMocks()
})

test('a long answer is drawn part by part, and not anew when a page opens above', async () => {
  answer.mockResolvedValue(page(1, 50))
  await open()
  expect(count()).toBe(20)
  await act(async () => scroll())
  // The 50 rows have come in one answer, and 20 are drawn at a time: 20, then 40, without another
  // request.
  expect(count()).toBe(40)
  // The first twenty stay as they are.
  expect(drawn).toHaveBeenCalledTimes(40)

  await act(async () => history.push('/list/above'))
  expect(pageStack.get().pages).toHaveLength(2)
  expect(drawn).toHaveBeenCalledTimes(40)
  await act(async () => void dispatch({ type: 'testRows/input', data: { mark: 'other page data' } }))
  // A change of the list's own state may alter how rows look, so all 40 are drawn again: 40 + 40 =
  // 80.
  expect(drawn).toHaveBeenCalledTimes(80)
  await act(async () => void dispatch({ type: 'auth/refresh' }))
  expect(drawn).toHaveBeenCalledTimes(120)
  expect(answer).toHaveBeenCalledTimes(1)
})

test('after a failed page nothing further loads until that page has come', async () => {
  answer.mockImplementation(async number => page(number, 5, 3))
  await open()
  // Only the next call fails; later ones get their page again.
  answer.mockRejectedValueOnce({ errmsg: '网络连接失败' })
  await act(async () => document.querySelector('p')?.click())
  await act(async () => scroll())
  expect(answer.mock.calls).toEqual([[1], [1]])

  await act(async () => document.querySelector<HTMLElement>('.retry-button')?.click())
  expect(document.querySelector('.retry-button')).toBeNull()
  await act(async () => scroll())
  // The scroll after the failure asked for nothing. The retry fetched page 1, and only then did
  // scrolling ask for page 2, which makes 5 + 5 rows.
  expect(answer.mock.calls).toEqual([[1], [1], [1], [2]])
  expect(count()).toBe(10)
})
