import { SearchBar, type Id } from '@/corekit'
import { ChoiceDrawer } from './ChoiceDrawer'
import { FilterSections } from './FilterSections'
import { ResetConfirmBar } from './ResetConfirmBar'

interface FilterEntry {
  ID: Id
  TagName?: string
  CatalogueName?: string
}

interface FilterSidebarProps<Entry extends FilterEntry> {
  open: boolean
  onClose: () => void
  searchKey: string | null | undefined
  /** What is typed into the search field. */
  onChange: (searchKey: string) => void
  /** Heading of the entries, and beside it the name of the chosen one. */
  typeTitle: string
  rightTitle?: string
  tags: readonly Entry[] | undefined
  /** The place of the chosen entry among them, not its id. */
  selectedTagID: number | null | undefined
  tagOnChange: (choice: { tag: Entry; i: number }) => void
  resetSearch: () => void
  sureSearch: () => void
}

/** The drawer that narrows a list by a text and by one kind. The list waits for "确定". */
export const FilterSidebar = <Entry extends FilterEntry>({
  tags,
  selectedTagID,
  tagOnChange,
  ...props
}: FilterSidebarProps<Entry>) => (
  <ChoiceDrawer
    open={props.open}
    onClose={props.onClose}
    title="筛选"
    head={<SearchBar value={props.searchKey} onChange={props.onChange} />}
    foot={<ResetConfirmBar reset={props.resetSearch} sureSearch={props.sureSearch} />}
  >
    <FilterSections
      opened={props.typeTitle}
      sections={[
        {
          title: props.typeTitle,
          chosen: props.rightTitle,
          entries: (tags ?? []).map((tag, i) => ({
            key: tag.ID,
            label: tag.TagName || tag.CatalogueName,
            isChosen: i === selectedTagID,
            choose: () => tagOnChange({ tag, i }),
          })),
        },
      ]}
    />
  </ChoiceDrawer>
)
