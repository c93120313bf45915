import { List, Skeleton } from 'antd-mobile'
import type { ReactNode } from 'react'
import {
  Button,
  hostSettings,
  ListComponent,
  NavigationBar,
  Popup,
  RadioRow,
  SearchBar,
  toast,
  type ListState,
  type Namespace,
  type StateOf,
} from '@/corekit'
import './choice-page.css'

/** What the form above which the sheet opens hands in. */
export interface ChoiceProps<Row> {
  isOpen: boolean
  close: () => void
  /** Gets the marked row; closing is up to the form. */
  confirmSelect: (row: Row) => void
  /** Told of each tap on a row. */
  selected?: (row: Row) => void
  /** What the form holds at present: leaving without a choice marks it again. */
  item?: Partial<Row>
}

interface ChoiceState<Row> extends ListState {
  key?: string
  item?: Partial<Row>
}

/**
 * Base of the sheets that slide up above a form and offer the records of a paged list, to search and to choose one. Their
 * model keeps the search text in `key` and the marked row in `item`.
 */
export abstract class ChoicePage<
  N extends Namespace,
  Row extends { ID: number },
  Own = object,
> extends ListComponent.Base<N, never, ChoiceProps<Row> & Own> {
  abstract nameOf(row: Row): string | undefined

  override componentDidMount() {
    this.load(1)
  }

  /** Whoever comes back to the form may open the sheet at once, and no row moves under that finger. */
  override refresh() {}

  search(key: string) {
    this.keep({ key })
    this.load(1)
  }

  mark(item: Row) {
    this.keep({ item })
    this.props.selected?.(item)
  }

  cancel() {
    if ('item' in this.props) this.keep({ item: this.props.item })
    this.props.close()
  }

  confirm() {
    const { item } = this.choice
    if (item?.ID) this.props.confirmSelect(item as Row)
    else toast.fail('至少选择一项，否则无法操作！', 1)
  }

  private get choice() {
    return this.props.state as ChoiceState<Row>
  }

  private keep(data: Partial<ChoiceState<Row>>) {
    this.input(data as unknown as Partial<StateOf<N>>)
  }

  override renderItemsContent(row: Row) {
    return (
      <RadioRow label={this.nameOf(row)} checked={this.choice.item?.ID === row.ID} onChoose={() => this.mark(row)} />
    )
  }

  override renderPlaceholder() {
    return <Skeleton.Paragraph animated lineCount={6} className="choice-page-waiting" />
  }

  /** Between "取消" and "确定". */
  renderMoreButtons(): ReactNode {
    return null
  }

  override renderBody() {
    return (
      <Popup open={this.props.isOpen} onClose={() => this.cancel()} maskClosable={false} className="choice-page">
        {hostSettings.client.showheader && <NavigationBar>{this.renderHeaderContent()}</NavigationBar>}
        <SearchBar value={this.choice.key} onChange={key => this.search(key)} />
        <List className="choice-page-list">{this.getListView()}</List>
        <div className="choice-page-buttons">
          <Button onClick={() => this.cancel()}>取消</Button>
          {this.renderMoreButtons()}
          <Button color="primary" onClick={() => this.confirm()}>
            确定
          </Button>
        </div>
      </Popup>
    )
  }
}
