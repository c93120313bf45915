import { SearchPage } from '@/components/search/SearchPage'
import type { Id } from '@/corekit'

/** Searches among the records of the service type that the list had chosen. */
export abstract class TypeSearchPage<N extends 'marketSearch' | 'productSearch'> extends SearchPage<N> {
  override NoDataText = '没有找到相关内容'
  /** The list above which the search was opened hands it over. */
  protected readonly type = this.props.location.state as Id | undefined

  /** Whoever begins anew sees all that there is. */
  override focus() {
    this.search('')
  }

  override cancel() {
    super.cancel()
    this.ask({ key: '', PageIndex: 1 })
  }
}
