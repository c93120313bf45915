import type { ReactNode } from 'react'
import './choice-tag.css'

interface ChoiceTagProps {
  chosen: boolean
  /** Every tap; whether one on a chosen tag frees it is the page's to say. */
  onTap: () => void
  disabled?: boolean
  children: ReactNode
}

/** A round tag among others that can be chosen: `<ChoiceTag chosen={…} onTap={…}>空调</ChoiceTag>`. */
export const ChoiceTag = ({ chosen, onTap, disabled, children }: ChoiceTagProps) => (
  <button type="button" className="choice-tag" aria-pressed={chosen} disabled={disabled} onClick={onTap}>
    {children}
  </button>
)
