import type { ReactNode } from 'react'
import { Button } from '@/corekit'
import { Icon } from '../icon/Icon'
import type { IconName } from '../icon/names'
import './mark-button.css'

interface MarkButtonProps {
  icon: IconName
  /** What a screen reader says before the text. */
  label: string
  /** A count or a word: below the icon, or beside it when `inline`. */
  text: ReactNode
  /** Whether the mark is set: liked, kept. */
  isOn?: boolean
  inline?: boolean
  /** The button is inert until what it returns has ended. */
  onTap: () => unknown
}

/** Likes, favourites and the like: `<MarkButton icon="thumbs-up" label="点赞" text={12} isOn onTap={…} />`. */
export function MarkButton({ icon, label, text, isOn = false, inline = false, onTap }: MarkButtonProps) {
  const content = (
    <>
      <Icon name={icon} size={inline ? 16 : 22} />
      <span>{text}</span>
    </>
  )
  return (
    <Button
      fill="none"
      className={`mark-button ${inline ? 'is-inline' : ''} ${isOn ? 'is-on' : ''}`}
      aria-label={typeof text === 'number' ? `${label} ${text}` : label}
      aria-pressed={isOn}
      // While it is busy the mark stays as it is.
      loadingIcon={content}
      onClick={onTap}
    >
      {content}
    </Button>
  )
}
