import type { MouseEvent } from 'react'
import { Icon } from '@/components/icon/Icon'
import type { AppModule } from '@/services/mobileApp'
import './entry.css'

interface EntryButtonProps {
  entry: Pick<AppModule, 'ModuleName' | 'IconUrl'>
  /** Diameter of the circle behind the icon; 44 in cards. */
  tile?: number
  /** Whether it waits for what decides whether it opens. */
  isWaiting?: boolean
  /** While the entries are being chosen: what a tap does, or that the entry is among the chosen ones. */
  mark?: keyof typeof MARKS
  onTap: (event: MouseEvent) => void
}

const MARKS = {
  add: ['smalladd', '添加'],
  remove: ['smalljian', '移除'],
  added: ['smalljian', '已添加'],
} as const

/** A service of the park: icon above name. */
export function EntryButton({ entry, tile = 48, isWaiting = false, mark, onTap }: EntryButtonProps) {
  const { ModuleName, IconUrl } = entry
  const [icon, verb] = mark ? MARKS[mark] : []
  return (
    <button
      type="button"
      className={`entry ${isWaiting ? 'is-waiting' : ''}`}
      aria-busy={isWaiting}
      aria-label={verb && verb + ModuleName}
      onClick={onTap}
    >
      <Icon classText={IconUrl} tile={tile} />
      {icon && (
        <span className={`entry-mark is-${mark}`}>
          <Icon name={icon} size={22} />
        </span>
      )}
      <span>{ModuleName}</span>
    </button>
  )
}
