import type { ReactNode } from 'react'
import { StateView } from '../control/StateView'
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
  /** Rows drawn at a time: what comes in one answer may be too much for a slow phone. */
  pagesize = 20
  NoDataText = '暂无数据'
  /** False for a list below other things: a pull there would move it alone. */
  canPull = true

  private list: ListState | undefined

  /** Draws one row; a page names the type of its rows here. */
  abstract renderItemsContent(row: never, index: number): ReactNode

  /**
   * Asks the model for a page of the list, from 1, or for `pages` pages from there in one request. The sign of a pull
   * stays until the returned promise ends.
   */
  abstract load(page: number, pages?: number): unknown

  /** Loads anew all that is shown, so that length and place stay. */
  reload(): unknown {
    return this.load(1, this.rows?.CurrentPage ?? 1)
  }

  /** What people do above a list changes its rows. One that nothing there changes leaves them alone. */
  override refresh(): void {
    this.reload()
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
        list={this.rows}
        drawing={this.drawing}
        renderRow={(row, i) => this.renderItemsContent(row as never, i)}
        placeholder={this.renderPlaceholder()}
        empty={this.lacksPerson ? this.renderSignInOffer() : <StateView kind="empty" text={this.NoDataText} />}
        isMiddle={this.middle}
        rowsAtATime={this.pagesize}
        scroll={scroll}
        failure={this.failureText}
        remedy={this.remedy}
        canPull={this.canPull}
        onPull={() => this.load(1)}
        onEnd={() => this.load((this.rows?.CurrentPage ?? 0) + 1)}
      />
    )
  }

  private get rows(): ListState | undefined {
    return this.list ?? (this.props.state as ListState | undefined)
  }

  override renderBody(): ReactNode {
    return this.getListView()
  }

  /** A failed refresh isn't known as the page's failure while there are rows. */
  protected override get remedy() {
    return this.failureText ? super.remedy : { action: '重新加载', onAction: () => this.reload() }
  }

  /** A failed list says so in its own place, beneath the page's tabs or search. */
  protected override renderFailure(): undefined {
    return undefined
  }
}

export const ListComponent = { Base: ListBase }
