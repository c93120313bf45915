import { Collapse, List } from 'antd-mobile'
import { CheckRow, RadioRow, type Id } from '@/corekit'
import './filter-sections.css'

export interface FilterSection {
  title: string
  /** Beside the title: what is chosen. */
  chosen?: string
  entries: readonly { key: Id; label: string | undefined; isChosen: boolean; choose: () => void }[]
}

interface FilterSectionsProps {
  sections: readonly FilterSection[]
  /** Title of the section that stands open. Another one takes its place when the next choice is made there. */
  opened: string
  /** Several entries of a section can be chosen, and a tap on a chosen one frees it. */
  several?: boolean
}

/** By what a drawer narrows a list: one entry of each section, or `several`. */
export const FilterSections = ({ sections, opened, several }: FilterSectionsProps) => (
  <Collapse key={opened} className="filter-sections" defaultActiveKey={[opened]}>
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
          {entries.map(({ key, label, isChosen, choose }) =>
            several ? (
              <CheckRow key={key} label={label} checked={isChosen} onChange={choose} />
            ) : (
              <RadioRow key={key} label={label} checked={isChosen} onChoose={choose} />
            ),
          )}
        </List>
      </Collapse.Panel>
    ))}
  </Collapse>
)
