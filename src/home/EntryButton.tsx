import { Icon } from 'components/icon/Icon'
import type { AppModule } from 'services/mobileApp'

interface EntryButtonProps {
  entry: Pick<AppModule, 'ModuleName' | 'IconUrl'>
  /** Whether it waits for what decides whether it opens. */
  isWaiting?: boolean
  /** What a tap does while the entries are being chosen. */
  mark?: 'add' | 'remove'
  onTap: () => void
}

const MARKS = { add: ['plus', '添加'], remove: ['x', '移除'] } as const

/** A service of the park: icon above name. */
export function EntryButton({ entry: { ModuleName, IconUrl }, isWaiting = false, mark, onTap }: EntryButtonProps) {
  const [icon, verb] = mark ? MARKS[mark] : []
  return (
    <button
      type="button"
      className={`home-menu ${isWaiting ? 'is-waiting' : ''}`}
      aria-busy={isWaiting}
      aria-label={verb && verb + ModuleName}
      onClick={onTap}
    >
      <Icon classText={IconUrl} tile={48} />
      {icon && (
        <span className={`entry-mark is-${mark}`}>
          <Icon name={icon} size={12} />
        </span>
      )}
      <span>{ModuleName}</span>
    </button>
  )
}
