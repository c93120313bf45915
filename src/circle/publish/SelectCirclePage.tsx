/*
 * Shows a searchable list of circles in a popup and hands the ticked one to the parent on
 * confirmation. The tick stays in the component's own state, while the list and the search text
 * are in the model. The parent controls `isOpen`, so closing goes through its callbacks. Both
 * buttons also empty the search, which loads the first page again without a filter.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { Button, hostSettings, ListComponent, Popup, RadioRow, SearchBar, template } from '@/corekit'
import type { Circle } from '@/services/circle'
import './select-circle.css'
import './selectCircle.model'

interface SelectCircleProps {
  isOpen: boolean
  close: () => void
  /** The circle of the post; null is none. */
  item: Circle | null | undefined
  /** Whether the post may do without a circle. */
  canBeNone: boolean
  confirmSelect: (circle: Circle | null) => void
}

/** Slides up to choose the circle of a post. */
class SelectCirclePage extends ListComponent.Base<'selectCircle', never, SelectCircleProps> {
  /** The ticked circle, once one has been ticked here. */
  override state = { selected: undefined as Circle | null | undefined }

  override componentDidMount() {
    this.load(1)
  }

  override load(PageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getCircleData', PageIndex, pages })
  }

  search(key: string) {
    // Must come before the load, which reads `key` from the state and isn't given it.
    this.input({ key })
    this.load(1)
  }

  private get selected() {
    // The default replaces undefined only, so a tick on no circle survives as null. If `item` is
    // circle 7 and the person ticks none, the result is null, not circle 7.
    const { selected = this.props.item } = this.state
    return selected
  }

  private select(selected: Circle | null) {
    this.setState({ selected })
  }

  private confirm() {
    const { selected } = this
    // undefined means that nothing was ticked and the post's circle isn't known, so there is no
    // choice to report. null is a choice and is passed on.
    if (selected === undefined) this.props.close()
    else this.props.confirmSelect(selected)
    this.search('')
  }

  private cancel() {
    this.props.close()
    this.search('')
  }

  /**
   * While the selection is null or undefined, its ID reads as undefined and no circle with an ID
   * is ticked. The row for no circle needs exactly null, so an unknown circle leaves that row
   * unticked too.
   */
  override renderItemsContent(circle: Circle) {
    return (
      <RadioRow
        label={circle.CircleName}
        checked={circle.ID === this.selected?.ID}
        onChoose={() => this.select(circle)}
      />
    )
  }

  override renderBody() {
    const { isOpen, close, canBeNone } = this.props
    return (
      <Popup open={isOpen} onClose={close} maskClosable={false} className="select-circle">
        {hostSettings.client.showheader && <h2 className="section-title">同步至话题</h2>}
        <SearchBar value={this.props.state.key} onChange={key => this.search(key)} />
        <div className="select-circle-list">
          <List>
            {canBeNone && (
              <RadioRow label="不选择话题" checked={this.selected === null} onChoose={() => this.select(null)} />
            )}
            {this.getListView()}
          </List>
        </div>
        <FootBar>
          <Button block size="large" onClick={() => this.cancel()}>
            取消
          </Button>
          <Button block size="large" color="primary" onClick={() => this.confirm()}>
            确定
          </Button>
        </FootBar>
      </Popup>
    )
  }
}

export default template(SelectCirclePage, 'selectCircle')
