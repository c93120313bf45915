import type { ReactNode } from 'react'
import './bar-button.css'

/** An action in words at a side of the navigation bar: `<BarButton onClick={…}>保存</BarButton>`. */
export const BarButton = ({ onClick, children }: { onClick: () => void; children: ReactNode }) => (
  <button type="button" className="bar-button" onClick={onClick}>
    {children}
  </button>
)
