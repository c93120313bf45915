import type { ReactNode } from 'react'
import type { Namespace } from '../model/types'
import { ListPlaceholder, ListView, type ListState } from './ListView'
import { PageBase } from './PageBase'

/** Base of the pages that show a paged list. */
export abstract class ListBase<
  N extends Namespace = never,
  Others extends Namespace = never,
  Own = object,
> extends PageBase<N, Others, Own> {
  /** The empty view stands in the middle of the body. */
  middle = false
  /** Rows drawn at a time. */
  pagesize: number | undefined
  NoDataText = '暂无数据'

  private list: ListState | undefined

  /** Draws one row; a page names the type of its rows here. */
  abstract renderItemsContent(row: never, index: number): ReactNode

  /** Loads page 1; the pull's sign stays until the returned promise ends. */
  pullToRefresh(): unknown {
    return undefined
  }

  /** Loads `CurrentPage` + 1. */
  onEndReached(): unknown {
    return undefined
  }

  /** Hands other rows to the list than those at the top of the state. */
  shouldUpdateData(next: ListState | undefined): void {
    if (next === this.list) return
    this.list = next
    this.forceUpdate()
  }

  /** What stands in place of the rows until they have come. */
  renderPlaceholder(): ReactNode {
    return <ListPlaceholder />
  }

  /** The rows; `scroll` is the area that scrolls them, where that isn't the nearest one around. */
  getListView(scroll?: HTMLElement | null): ReactNode {
    return (
      <ListView
        list={this.list ?? (this.props.state as ListState | undefined)}
        renderRow={(row, i) => this.renderItemsContent(row as never, i)}
        placeholder={this.renderPlaceholder()}
        emptyText={this.NoDataText}
        isMiddle={this.middle}
        rowsAtATime={this.pagesize}
        scroll={scroll}
        failure={this.failureText}
        onRetry={() => this.retry()}
        onPull={() => this.pullToRefresh()}
        onEnd={() => this.onEndReached()}
      />
    )
  }

  /** A failed list says so in its own place, beneath the page's tabs or search. */
  protected override renderFailure(): undefined {
    return undefined
  }
}

export const ListComponent = { Base: ListBase }
