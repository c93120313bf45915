import type { ReactNode } from 'react'
import './popup.css'

/** The text of a choice that the kit draws: its own ones take taps, but no keys. */
export const Choice = ({ children }: { children: ReactNode }) => (
  <button type="button" className="choice-text">
    {children}
  </button>
)
