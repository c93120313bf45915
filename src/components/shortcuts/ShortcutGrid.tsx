import { Grid, List } from 'antd-mobile'
import { Badge, Row } from '@/corekit'
import { Icon } from '../icon/Icon'
import type { IconName } from '../icon/names'
import './shortcut-grid.css'

export interface Shortcut {
  icon: IconName
  text: string
  url: string
}

interface ShortcutGridProps {
  label: string
  shortcuts: readonly Shortcut[]
  /** How much waits behind a shortcut, by its text. */
  counts: Readonly<Record<string, number | undefined>>
  /** Nothing: all of it. */
  onOpen: (shortcut?: Shortcut) => void
}

/** The way from a personal page to a list of one's own, and to each of its tabs. */
export const ShortcutGrid = ({ label, shortcuts, counts, onOpen }: ShortcutGridProps) => (
  <List mode="card">
    <Row label={label} extra="全部" onClick={() => onOpen()} />
    <Row>
      <Grid columns={5}>
        {shortcuts.map(shortcut => (
          <Grid.Item key={shortcut.text}>
            <button type="button" className="shortcut" onClick={() => onOpen(shortcut)}>
              <Badge content={counts[shortcut.text]}>
                <Icon name={shortcut.icon} size={26} />
              </Badge>
              {shortcut.text}
            </button>
          </Grid.Item>
        ))}
      </Grid>
    </Row>
  </List>
)
