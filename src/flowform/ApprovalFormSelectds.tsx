/*
 * Lets people choose one or several rows of a data source, loaded page by page. The choice is kept
 * in the model as `itemDatas`, apart from the rows, and starts from what the caller passes in.
 * Only confirming hands it back; cancelling just calls `onClose`, so the caller's own choice stays
 * untouched.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { Button, CheckRow, ListComponent, NavigationBar, RadioRow, template, toast, Validators } from '@/corekit'
import './approval-form-selectds.css'
import './approvalSelectds.model'
import type { Selection } from './approvalSelectds.model'
import { isAmong, isSameOption, toggled } from './record/choices'
import type { ControlOption } from './record/record'

export interface SelectionProps extends Selection {
  /** What is chosen at first. */
  chosen: readonly ControlOption[]
  /**
   * Neither callback closes anything here; taking the page away is up to the caller.
   */
  onClose: () => void
  onConfirm: (options: readonly ControlOption[]) => void
}

/** The rows of a data source that is too long for the drawer, over the whole screen. */
class ApprovalFormSelectds extends ListComponent.Base<'orvaneapprovalSelectds', never, SelectionProps> {
  override componentDidMount() {
    // Copied once: a `chosen` that changes later doesn't reach the page. This also replaces
    // whatever choice the model held before.
    this.input({ itemDatas: this.props.chosen })
    this.load(1)
  }

  override load(page: number) {
    const { source, event, params } = this.props
    // The source goes along with each page, since the model is told anew what to load from.
    return this.dispatch({ type: 'load', selection: { source, event, params }, page })
  }

  /** What people choose from stays as it is meanwhile. */
  override refresh() {}

  /**
   * Empty until the first choice has been put into the model.
   */
  private get chosen(): readonly ControlOption[] {
    return this.props.state.itemDatas ?? []
  }

  private confirm() {
    // An empty choice can't be confirmed; the message appears and the page stays.
    const messages = Validators.requiredTrue(this.chosen.length > 0, '至少选择一项，否则无法操作！')
    if (messages.length) return toast.fail(messages.join(), 1)
    // A value that came without its id takes that of its row.
    const rows = this.props.state.Items || []
    // A chosen { label: 'A' } that matches the row { id: 7, label: 'A' } is handed over as that
    // row. If no row held here matches, it goes out as it came, without an id.
    const withID = (option: ControlOption) =>
      option.id === undefined ? (rows.find(row => isSameOption(row, option)) ?? option) : option
    this.props.onConfirm(this.chosen.map(withID))
  }

  override renderItemsContent(row: ControlOption) {
    // Compared by `isAmong`, as the chosen options come from the caller and needn't be the same
    // objects as the rows. A check row adds or removes itself; a radio row replaces the whole
    // choice.
    const checked = isAmong(this.chosen, row)
    // Exactly 1 allows several.
    return this.props.event.Multiple === 1 ? (
      <CheckRow
        label={row.label}
        checked={checked}
        onChange={() => this.input({ itemDatas: toggled(this.chosen, row) })}
      />
    ) : (
      <RadioRow label={row.label} checked={checked} onChoose={() => this.input({ itemDatas: [row] })} />
    )
  }

  override renderBody() {
    return (
      <div className="approval-form-selectds">
        <NavigationBar>选择数据</NavigationBar>
        <div className="approval-form-selectds-rows">
          <List>{this.getListView()}</List>
        </div>
        <FootBar>
          <Button size="large" onClick={this.props.onClose}>
            取消
          </Button>
          <Button size="large" color="primary" onClick={() => this.confirm()}>
            确定
          </Button>
        </FootBar>
      </div>
    )
  }
}

export default template(ApprovalFormSelectds, 'orvaneapprovalSelectds')
