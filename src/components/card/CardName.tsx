import type { ReactNode } from 'react'
import './card-name.css'

interface CardNameProps {
  onOpen: () => void
  /** Behind which it is cut. */
  lines?: 1 | 2
  children: ReactNode
}

/**
 * The name of a record on its card. It takes the taps on all of the card, which is `position: relative`; the card's other
 * buttons lie above it.
 */
export const CardName = ({ onOpen, lines = 1, children }: CardNameProps) => (
  <button type="button" className={`card-name item-title ${lines === 1 ? 'one-line' : 'two-lines'}`} onClick={onOpen}>
    {children}
  </button>
)
