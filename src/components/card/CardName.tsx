import type { ReactNode } from 'react'
import './card-name.css'

interface CardNameProps {
  onOpen: () => void
  children: ReactNode
}

/**
 * The name of a record on its card. It takes the taps on all of the card, which is `position: relative`; the card's other
 * buttons lie above it.
 */
export const CardName = ({ onOpen, children }: CardNameProps) => (
  <button type="button" className="card-name" onClick={onOpen}>
    {children}
  </button>
)
