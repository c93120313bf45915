import { List, Skeleton } from 'antd-mobile'
import {
  Button,
  hostSettings,
  ListComponent,
  NavigationBar,
  Popup,
  RadioRow,
  SearchBar,
  template,
  toast,
} from 'corekit'
import type { InvoiceTitle } from 'services/cash'
import './invoice-title-select.css'
import type { InvoiceType } from './invoiceKinds'
import './invoiceSelect.model'

interface InvoiceTitleSelectProps {
  isOpen: boolean
  close: () => void
  selected: (title: InvoiceTitle) => void
  /** Opens the page for a new title. */
  goAdd: () => void
  /** Only titles of this kind are offered. */
  invoiceType: InvoiceType
}

/** A sheet with the person's saved invoice titles, of which an order form takes one. */
class InvoiceTitleSelectPage extends ListComponent.Base<'invoiceSelect', never, InvoiceTitleSelectProps> {
  override componentDidMount() {
    this.load(1)
  }

  override componentDidUpdate(before: InvoiceTitleSelectProps) {
    if (this.props.isOpen && !before.isOpen) this.search('')
  }

  override load(index: number) {
    return this.dispatch({ type: 'invoiceTitleGetPaged', index, invoiceType: this.props.invoiceType })
  }

  search(key: string) {
    this.input({ key })
    this.load(1)
  }

  confirm() {
    const { item } = this.props.state
    if (item) this.props.selected(item)
    else toast.fail('至少选择一项，否则无法操作！', 1)
  }

  override renderItemsContent(title: InvoiceTitle) {
    return (
      <RadioRow
        label={title.Title}
        checked={this.props.state.item?.ID === title.ID}
        onChoose={() => this.input({ item: title })}
      />
    )
  }

  override renderPlaceholder() {
    return <Skeleton.Paragraph animated lineCount={4} className="title-select-waiting" />
  }

  override renderBody() {
    const { isOpen, close, goAdd, state } = this.props
    return (
      <Popup open={isOpen} onClose={close} maskClosable={false} className="title-select">
        {hostSettings.client.showheader !== false && <NavigationBar>选择发票抬头</NavigationBar>}
        <SearchBar value={state.key} onChange={key => this.search(key)} onCancel={() => this.search('')} />
        <List className="title-select-list">{this.getListView()}</List>
        <div className="title-select-actions">
          <Button onClick={close}>取消</Button>
          <Button
            onClick={() => {
              close()
              goAdd()
            }}
          >
            新增
          </Button>
          <Button color="primary" onClick={() => this.confirm()}>
            确定
          </Button>
        </div>
      </Popup>
    )
  }
}

export default template(InvoiceTitleSelectPage, 'invoiceSelect')
