/*
 * Shows a paged list of policies with a drawer where a key word and tags narrow it. What is typed
 * or tapped there goes straight into the model's state as `keyWord` and `checkedTags`, while
 * requests read only the copy under `filter`, which `applyFilter` makes. So the rows follow the
 * choices only once `search` has copied them and asked for page 1. Mounting takes the same path,
 * with the key from the address.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { ChoiceDrawer, FilterSections, ResetConfirmBar } from '@/components/form'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { friendlyTime, ListComponent, SearchBar, setEventWithLabel, template } from '@/corekit'
import type { Policy } from '@/services/policy'
import type { Tag } from '@/services/tag'
import { DEPARTMENTS, POLICY_TYPES } from './policy.model'
import { PolicyRow, PolicyRowsPlaceholder } from './PolicyRow'

const KEY_LENGTH = 8

/** The policies that the park explains, with a drawer that narrows the list. */
class PolicyInterpretationPage extends ListComponent.Base<'policy'> {
  override headerContent = '政策解读'
  override state = { isOpen: false }

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkPolicyListBrowse)
    // Must come before `search`, which copies the key word into the filter: the other way round,
    // the first page would be asked for without it.
    this.input({ keyWord: this.getSearchParam('key') })
    this.search()
  }

  override load(pageIndex: number, pages?: number) {
    // Asks for the tags as long as the state has none, so a later load tries again after a
    // failure. The failure itself is ignored, since the rows can be read without the tags.
    if (!this.props.state[POLICY_TYPES]) this.dispatch({ type: 'getTagData', fail: () => undefined })
    return this.dispatch({ type: 'getPolicy', pageIndex, pages })
  }

  private isChecked({ ID }: { ID: number }) {
    return this.props.state.checkedTags?.some(tag => tag.ID === ID) ?? false
  }

  private toggle(tag: Tag) {
    const { checkedTags = [] } = this.props.state
    // Builds a new array because `applyFilter` hands this same one to `filter`: a change in place
    // could alter the applied filter before anything is confirmed.
    this.input({
      checkedTags: this.isChecked(tag) ? checkedTags.filter(({ ID }) => ID !== tag.ID) : [...checkedTags, tag],
    })
  }

  private confirm() {
    setEventWithLabel(TrackingEvents.parkPolicySearch)
    this.setState({ isOpen: false })
    this.search()
  }

  private search() {
    this.dispatch({ type: 'applyFilter' })
    this.load(1)
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="筛选" onClick={() => this.setState({ isOpen: true })} />
  }

  private renderFilter() {
    const { state } = this.props
    const section = (title: string, tags: Tag[] = []) => ({
      title,
      entries: tags.map(tag => ({
        key: tag.ID,
        label: tag.TagName,
        isChosen: this.isChecked(tag),
        choose: () => this.toggle(tag),
      })),
    })
    // Closing the drawer keeps the choices without applying them, and resetting empties them
    // without a new search. Only `confirm` makes the list follow.
    return (
      <ChoiceDrawer
        open={this.state.isOpen}
        onClose={() => this.setState({ isOpen: false })}
        title="筛选"
        head={
          <SearchBar
            value={state.keyWord}
            maxLength={KEY_LENGTH}
            onChange={text => this.input({ keyWord: text.replace(/\s/g, '') })}
          />
        }
        foot={
          <ResetConfirmBar
            reset={() => this.input({ keyWord: '', checkedTags: [] })}
            sureSearch={() => this.confirm()}
          />
        }
      >
        <FilterSections
          several
          opened="政策类型"
          sections={[section('政策类型', state[POLICY_TYPES]), section('发布部门', state[DEPARTMENTS])]}
        />
      </ChoiceDrawer>
    )
  }

  override renderPlaceholder() {
    return <PolicyRowsPlaceholder />
  }

  override renderItemsContent(policy: Policy) {
    const { ID, ApplyTags = [], InputTime, PublishTime } = policy
    // What the person looks for comes first.
    const wanted = this.props.state.filter?.checkedTags?.map(({ ID }) => ID) ?? []
    // Only the first two tags are shown, so a chosen one further back would be cut off. With 7
    // chosen, the tags 3, 5, 7 become 7, 3, 5, as the sort is stable. It works on a copy, since
    // sorting in place would reorder the policy held in the state.
    const tags = [...ApplyTags].sort((a, b) => Number(wanted.includes(b.ID)) - Number(wanted.includes(a.ID)))
    const open = () => {
      setEventWithLabel(TrackingEvents.parkPolicyDetailView)
      this.goTo(`policydetail/${ID}`)
    }
    return (
      <PolicyRow policy={policy} labels={tags.slice(0, 2).map(({ Name }) => Name)} onOpen={open}>
        {InputTime && (
          <span className="policy-row-time">
            <Icon name="clock" size={14} />
            {friendlyTime(PublishTime)}
          </span>
        )}
      </PolicyRow>
    )
  }

  override renderBody() {
    return (
      <>
        {this.renderFilter()}
        {this.getListView()}
      </>
    )
  }
}

export default template(PolicyInterpretationPage, 'policy')
