/*
 * Builds the filter drawer out of the list's state: a search field, the projects, their buildings
 * and whatever sections the caller adds. It holds nothing itself. Choices go straight back through
 * the callbacks and return as new `state`, while applying them to the list is left to `onConfirm`.
 */
import { ChoiceDrawer, FilterSections, ResetConfirmBar, type FilterSection } from '@/components/form'
import { SearchBar, type Id } from '@/corekit'
import type { SpaceBuilding, SpaceProject } from '@/services/resource'
import type { ResourceListState } from './resourceList'

interface ResourceFilterDrawerProps {
  state: ResourceListState
  /** Stands in the search field until something else is typed. */
  addressKey: string | undefined
  /** Below the projects and their buildings. */
  more?: readonly FilterSection[]
  onChange: (filter: Pick<ResourceListState, 'key' | 'buildingItem'>) => void
  /**
   * Kept apart from `onChange` because another project also needs other buildings.
   */
  onProject: (project: SpaceProject | null) => void
  onReset: () => void
  onConfirm: () => void
  onClose: () => void
}

/** One of several options, or any. */
export function filterSection<Option extends { ID: Id }>(
  title: string,
  options: readonly Option[],
  nameOf: (option: Option) => string,
  chosen: Option | null | undefined,
  choose: (option: Option | null) => void,
): FilterSection {
  // The entry "不限" has the key 0 and passes null to `choose`, so no option should have the ID 0.
  // Options are matched by ID, not by identity, and the chosen one stays marked when the options
  // have been read anew.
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

const PROJECTS = '项目物业'
const BUILDINGS = '所属楼宇'

const projectName = ({ ProjectName }: SpaceProject) => ProjectName
const buildingName = ({ BuildingName }: SpaceBuilding) => BuildingName

/** Narrows the list. Nothing happens to it before "确定". */
export function ResourceFilterDrawer({ state, addressKey, more = [], onChange, ...props }: ResourceFilterDrawerProps) {
  const { projectsData, projectsItem, buildingsData, buildingItem } = state
  const chooseBuilding = (buildingItem: SpaceBuilding | null) => onChange({ buildingItem })
  // A section is missing as long as its data is undefined. An empty array does give a section,
  // with "不限" alone, which is what shows while a project's buildings are on their way.
  const places = [
    projectsData && filterSection(PROJECTS, projectsData, projectName, projectsItem, props.onProject),
    buildingsData && filterSection(BUILDINGS, buildingsData, buildingName, buildingItem, chooseBuilding),
  ]
  // `??` lets an emptied search field stay empty: '' counts as typed, and only undefined falls
  // back to `addressKey`. Once a project is chosen, the buildings are the section to open.
  return (
    <ChoiceDrawer
      open={state.isOpen ?? false}
      onClose={props.onClose}
      title="筛选"
      head={<SearchBar value={state.key ?? addressKey} onChange={key => onChange({ key })} />}
      foot={<ResetConfirmBar reset={props.onReset} sureSearch={props.onConfirm} />}
    >
      <FilterSections
        sections={[...places.filter(entry => entry !== undefined), ...more]}
        opened={projectsItem ? BUILDINGS : PROJECTS}
      />
    </ChoiceDrawer>
  )
}
