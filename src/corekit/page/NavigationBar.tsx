import { useContext, type ReactNode } from 'react'
import { TitleContext } from './context'
import './navigation-bar.css'

interface NavigationBarProps {
  left?: ReactNode
  right?: ReactNode
  children?: ReactNode
}

/**
 * The bar at the top of a page, with places at the left, in the middle and at the right. The kit's own bar tells screen
 * readers that all of its left side is a button, whatever stands there.
 */
export function NavigationBar({ left, right, children }: NavigationBarProps) {
  // Where the phone draws the title and its arrow, the links stand alone at the head of the page.
  if (!useContext(TitleContext)) return right ? <div className="bar bar-right">{right}</div> : null
  return (
    <div className="bar">
      <div className="bar-side">{left}</div>
      <h1 className="bar-title">{children}</h1>
      <div className="bar-side bar-right">{right}</div>
    </div>
  )
}

NavigationBar.Back = function Back({ onBack }: { onBack: () => void }) {
  return (
    <button type="button" className="bar-back" aria-label="返回" onClick={onBack}>
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <path d="M15 5 8 12l7 7" />
      </svg>
    </button>
  )
}
