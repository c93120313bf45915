import type { ReactNode } from 'react'
import { ListComponent, SearchBar, type Namespace, type StateOf } from '@/corekit'

/** The list is asked for this long after the last key. */
const PAUSE = 600

/** Base of the lists that can be searched. Their model keeps the search text in `Key`, beside any filters. */
export abstract class ListPageBase<N extends Namespace, Others extends Namespace = never> extends ListComponent.Base<
  N,
  Others
> {
  private searchKeyTimer: ReturnType<typeof setTimeout> | undefined

  override componentWillUnmount() {
    clearTimeout(this.searchKeyTimer)
  }

  /** Takes over what narrows the list, and loads it from its beginning. */
  inputSearch(data: Partial<StateOf<N>>): unknown {
    this.input(data)
    return this.load(1)
  }

  private readonly searchKeyChange = (Key: string) => {
    clearTimeout(this.searchKeyTimer)
    this.input({ Key } as unknown as Partial<StateOf<N>>)
    this.searchKeyTimer = setTimeout(() => this.load(1), PAUSE)
  }

  renderSearch({ placeholder }: { placeholder?: string } = {}): ReactNode {
    const { Key } = this.props.state as { Key?: string }
    return <SearchBar value={Key} placeholder={placeholder} onChange={this.searchKeyChange} />
  }
}
