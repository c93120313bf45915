/*
 * Lists companies in a popup with a search field and lets one be chosen. A tap only marks a
 * company in the model's state; the host gets it as its choice when the person confirms, and
 * cancelling puts the host's own choice back. Whether the popup is open is up to the host.
 */
import { List, Skeleton } from 'antd-mobile'
import { Button, hostSettings, ListComponent, Popup, RadioRow, SearchBar, template, toast } from 'corekit'
import type { Customer } from 'services/customer'
import './select-company.css'
import './selectCompany.model'

interface Host {
  isOpen: () => boolean
  close: () => void
  /** Told of each tap on a company. */
  selected?: (company: Customer) => void
  confirmSelect: (company: Customer) => void
  /** What the host has chosen at present. */
  item?: Partial<Customer>
  /** Leaves out the companies with which the person has a certification already. */
  filterMyConpany?: boolean
}

/** Slides up above a form, to choose a company of the current park. The form closes it. */
class SelectCompanyPage extends ListComponent.Base<'selectCompany', never, Host> {
  /**
   * The first page is loaded on mounting without asking whether the popup is open.
   */
  override componentDidMount() {
    this.load(1)
  }

  override load(index: number) {
    return this.dispatch({ type: 'getCustomer', index, filterMyConpany: this.props.filterMyConpany })
  }

  search(key: string) {
    // The text goes into the state before the load, since the action doesn't carry it. A new text
    // starts again at page 1.
    this.input({ key })
    this.load(1)
  }

  select(selectitem: Customer) {
    this.input({ selectitem })
    this.props.selected?.(selectitem)
  }

  cancel() {
    // If the host has A and the person tapped B, this marks A again, so B doesn't look chosen at
    // the next opening. Without an item the mark is cleared.
    this.input({ selectitem: this.props.item })
    this.props.close()
  }

  confirm() {
    const { selectitem } = this.props.state
    // The item may be partial, as the host's is, so the ID is what counts as a choice.
    if (!selectitem?.ID) return toast.fail('至少选择一项，否则无法操作！', 1)
    this.props.confirmSelect(selectitem as Customer)
  }

  override renderItemsContent(company: Customer) {
    return (
      <RadioRow
        label={company.CustomerName}
        checked={this.props.state.selectitem?.ID === company.ID}
        onChoose={() => this.select(company)}
      />
    )
  }

  override renderPlaceholder() {
    return <Skeleton.Paragraph animated lineCount={8} className="select-company-waiting" />
  }

  override renderBody() {
    const { isOpen, state } = this.props
    // A tap on the mask doesn't close the popup, and its own closing takes the same path as the
    // cancel button.
    return (
      <Popup open={isOpen()} onClose={() => this.cancel()} maskClosable={false} className="select-company">
        {hostSettings.client.showheader && <h2>选择企业</h2>}
        <SearchBar value={state.key} onChange={key => this.search(key)} />
        <div className="select-company-list">
          <List>{this.getListView()}</List>
        </div>
        <div className="select-company-buttons">
          <Button onClick={() => this.cancel()}>取消</Button>
          <Button color="primary" onClick={() => this.confirm()}>
            确定
          </Button>
        </div>
      </Popup>
    )
  }
}

export default template(SelectCompanyPage, 'selectCompany')
