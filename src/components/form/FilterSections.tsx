import { Collapse, List } from 'antd-mobile'
import { RadioRow, type Id } from 'corekit'
import './filter-sections.css'

export interface FilterSection {
  title: string
  /** Beside the title: what is chosen. */
  chosen?: string
  entries: readonly { key: Id; label: string | undefined; isChosen: boolean; choose: () => void }[]
}

interface FilterSectionsProps {
  sections: readonly FilterSection[]
  /** Title of the section that stands open at first. */
  opened: string
}

/** By what a drawer narrows a list: one entry of each section. */
export const FilterSections = ({ sections, opened }: FilterSectionsProps) => (
  <Collapse className="filter-sections" defaultActiveKey={[opened]}>
    {sections.map(({ title, chosen, entries }) => (
      <Collapse.Panel
        key={title}
        title={
          <span className="filter-section-head">
            {title}
            <small>{chosen}</small>
          </span>
        }
      >
        <List>
          {entries.map(({ key, label, isChosen, choose }) => (
            <RadioRow key={key} label={label} checked={isChosen} onChoose={choose} />
          ))}
        </List>
      </Collapse.Panel>
    ))}
  </Collapse>
)
