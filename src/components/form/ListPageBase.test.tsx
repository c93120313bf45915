/*
 * Tests the delayed search of `ListPageBase` with fake timers and stubs in place of `input` and
 * `load`, so no model or rendering is needed.
 */
import type { ReactElement } from 'react'
import { expect, test, vi } from 'vitest'
import { ListPageBase } from './ListPageBase'

class SearchPage extends ListPageBase<never> {
  override input = vi.fn()
  override load = vi.fn()
  override renderItemsContent() {
    return null
  }
}

test('a list is searched once, when nothing has been typed for a while', () => {
  vi.useFakeTimers()
  const page = new SearchPage({ state: {} } as never, null)
  page.componentDidMount()
  // Forgets loads made by mounting, so that only those of the search count.
  page.load.mockClear()
  const { props } = page.renderSearch() as ReactElement<{ onChange: (text: string) => void }>
  const loads = () => page.load.mock.calls
  // Gaps of 500 ms stay below the pause of 600, so each key restarts the wait; the 100 ms after
  // the loop complete it.
  for (const text of ['a', 'ab', 'abc']) {
    props.onChange(text)
    vi.advanceTimersByTime(500)
  }
  expect(loads()).toHaveLength(0)
  vi.advanceTimersByTime(100)
  expect(loads()).toEqual([[1]])
  expect(page.input).toHaveBeenCalledWith({ Key: 'abc' })
  // Unmounting must drop the waiting search, so the count stays at 1.
  props.onChange('abcd')
  page.componentWillUnmount()
  vi.advanceTimersByTime(600)
  expect(loads()).toHaveLength(1)
})
