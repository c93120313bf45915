import { ListComponent, SearchBar, type ActionFor, type ListState, type Namespace } from 'corekit'
import type { ReactNode } from 'react'

/** The list is asked for this long after the last key. */
const PAUSE = 600

interface SearchState extends ListState {
  Key?: string
}

/**
 * Base of the lists that can be searched. Their model keeps the search text in `Key`, beside any filters, and answers
 * `getList` with the page of the `CurrentPage` that it gets.
 */
export abstract class ListPageBase<N extends Namespace, Others extends Namespace = never> extends ListComponent.Base<
  N,
  Others
> {
  private searchKeyTimer: ReturnType<typeof setTimeout> | undefined

  override componentWillUnmount() {
    clearTimeout(this.searchKeyTimer)
  }

  getList(data: { CurrentPage: number } = { CurrentPage: 1 }): PromiseLike<void> {
    return this.dispatch({ type: 'getList', data } as unknown as ActionFor<N>)
  }

  /** Takes over what narrows the list, and loads it from its beginning. */
  inputSearch(data: object): PromiseLike<void> {
    this.dispatch({ type: 'input', data } as unknown as ActionFor<N>)
    return this.getList()
  }

  override pullToRefresh() {
    return this.getList()
  }

  override onEndReached() {
    const { CurrentPage = 0 } = this.props.state as SearchState
    return this.getList({ CurrentPage: CurrentPage + 1 })
  }

  private readonly searchKeyChange = (Key: string) => {
    clearTimeout(this.searchKeyTimer)
    this.dispatch({ type: 'input', data: { Key } } as unknown as ActionFor<N>)
    this.searchKeyTimer = setTimeout(() => this.getList(), PAUSE)
  }

  renderSearch({ placeholder }: { placeholder?: string } = {}): ReactNode {
    const { Key } = this.props.state as SearchState
    return <SearchBar value={Key} placeholder={placeholder} onChange={this.searchKeyChange} />
  }
}
