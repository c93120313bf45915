import { useTurned, type Turn } from '@/components/mark/useTurned'
import { Button } from '@/corekit'
import './on-off-button.css'

interface OnOffButtonProps {
  isOn: boolean | undefined
  /** What says so. */
  record: unknown
  on: string
  off: string
  /** The button is inert until what it returns has ended. */
  onTap: (isOn: boolean, turn: Turn) => unknown
}

/** Follows a person, joins a circle: `<OnOffButton record={post} isOn={post.IsFollow} on="已关注" off="关注" onTap={…} />`. */
export function OnOffButton({ isOn = false, record, on, off, onTap }: OnOffButtonProps) {
  const { now, shown, turn } = useTurned(isOn, record)
  const text = shown ? on : off
  return (
    <Button
      className="on-off-button"
      size="small"
      {...(!shown && { color: 'primary', fill: 'outline' })}
      // People needn't see that it is busy.
      loadingIcon={text}
      onClick={() => onTap(now, turn)}
    >
      {text}
    </Button>
  )
}
