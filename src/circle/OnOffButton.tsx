import { Button } from '@/corekit'
import './on-off-button.css'

interface OnOffButtonProps {
  isOn: boolean | undefined
  on: string
  off: string
  /** The button is inert until what it returns has ended. */
  onTap: () => unknown
}

/** Follows a person, joins a circle: `<OnOffButton isOn={IsFollow} on="已关注" off="关注" onTap={…} />`. */
export function OnOffButton({ isOn, on, off, onTap }: OnOffButtonProps) {
  const text = isOn ? on : off
  return (
    <Button
      className="on-off-button"
      size="small"
      {...(!isOn && { color: 'primary', fill: 'outline' })}
      // While it is busy the button stays as it is.
      loadingIcon={text}
      onClick={onTap}
    >
      {text}
    </Button>
  )
}
