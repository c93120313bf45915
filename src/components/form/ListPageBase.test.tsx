// @vitest-environment jsdom
import type { ReactElement } from 'react'
import { expect, test, vi } from 'vitest'
import { ListPageBase } from './ListPageBase'

class SearchPage extends ListPageBase<never> {
  override dispatch = vi.fn()
  override renderItemsContent() {
    return null
  }
}

test('a list is searched once, when nothing has been typed for a while', () => {
  vi.useFakeTimers()
  const page = new SearchPage({ state: {} } as never)
  const { props } = page.renderSearch() as ReactElement<{ onChange: (text: string) => void }>
  const loads = () => page.dispatch.mock.calls.filter(([{ type }]) => type === 'getList')
  for (const text of ['a', 'ab', 'abc']) {
    props.onChange(text)
    vi.advanceTimersByTime(500)
  }
  expect(loads()).toHaveLength(0)
  vi.advanceTimersByTime(100)
  expect(loads()).toEqual([[{ type: 'getList', data: { CurrentPage: 1 } }]])
  expect(page.dispatch).toHaveBeenCalledWith({ type: 'input', data: { Key: 'abc' } })
  props.onChange('abcd')
  page.componentWillUnmount()
  vi.advanceTimersByTime(600)
  expect(loads()).toHaveLength(1)
})
