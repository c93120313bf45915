/*
 * Builds the drawer that narrows the room list by search text, project, building, way of charging,
 * capacity and equipment. It keeps no state of its own: each tap goes out through onChange or
 * onProject, and the new choice shows once it comes back in state. The helper section brings the
 * differently shaped option lists into the one form that FilterSections takes.
 */
import { ChoiceDrawer, FilterSections, ResetConfirmBar, type FilterSection } from 'components/form'
import { SearchBar, type Id, type StateOf } from 'corekit'
import { chargeOptions, type RoomFilter } from '../rules/roomQuery'

interface RoomFilterDrawerProps {
  state: StateOf<'room'>
  /** Stands in the search field until something else is typed. */
  addressKey: string | undefined
  /**
   * Gets just the field that changed, such as { capacityTag }, not the whole filter.
   */
  onChange: (filter: RoomFilter) => void
  onProject: (project: RoomFilter['projectsItem']) => void
  onReset: () => void
  onConfirm: () => void
  onClose: () => void
}

/**
 * Puts an entry "不限" before the options; it is the chosen one while nothing is chosen, and tapping
 * it passes null to choose. Options are compared by ID, so a choice still matches after its list
 * has been loaded again. Key 0 is taken by "不限".
 */
function section<Option extends { ID: Id }>(
  title: string,
  options: readonly Option[],
  nameOf: (option: Option) => string,
  chosen: Option | null | undefined,
  choose: (option: Option | null) => void,
): FilterSection {
  return {
    title,
    chosen: chosen ? nameOf(chosen) : undefined,
    entries: [
      { key: 0, label: '不限', isChosen: !chosen, choose: () => choose(null) },
      ...options.map(option => ({
        key: option.ID,
        label: nameOf(option),
        isChosen: option.ID === chosen?.ID,
        choose: () => choose(option),
      })),
    ],
  }
}

/**
 * Serves both as the section's title and as the opened value of FilterSections, so the two stay
 * equal.
 */
const PROJECTS = '项目物业'

/** Narrows the list. Nothing happens to it before "确定". */
export function RoomFilterDrawer({ state, addressKey, onChange, onProject, ...props }: RoomFilterDrawerProps) {
  // The tag lists fall back to empty, so their sections show "不限" alone; the project and building
  // sections are dropped by the filter below while their lists are undefined.
  const { projectsData, buildingsData, capacityTags = [], equipmentTags = [] } = state
  const sections = [
    projectsData && section(PROJECTS, projectsData, entry => entry.ProjectName, state.projectsItem, onProject),
    buildingsData &&
      section(
        '所属楼宇',
        buildingsData,
        entry => entry.BuildingName,
        state.buildingItem,
        buildingItem => onChange({ buildingItem }),
      ),
    section(
      '计费方式',
      chargeOptions,
      entry => entry.label,
      state.chargeItem,
      chargeItem => onChange({ chargeItem }),
    ),
    section(
      '可容纳人数',
      capacityTags,
      entry => entry.TagName,
      state.capacityTag,
      capacityTag => onChange({ capacityTag }),
    ),
    section(
      '提供设备',
      equipmentTags,
      entry => entry.TagName,
      state.equipmentTag,
      equipmentTag => onChange({ equipmentTag }),
    ),
  ].filter(entry => entry !== undefined)

  // The address key fills the search field only while state.key is null or undefined, so a text
  // that was cleared stays cleared.
  return (
    <ChoiceDrawer
      open={state.isOpen ?? false}
      onClose={props.onClose}
      title="筛选"
      head={<SearchBar value={state.key ?? addressKey} onChange={key => onChange({ key })} />}
      foot={<ResetConfirmBar reset={props.onReset} sureSearch={props.onConfirm} />}
    >
      <FilterSections sections={sections} opened={PROJECTS} />
    </ChoiceDrawer>
  )
}
