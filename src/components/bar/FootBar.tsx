import type { ReactNode } from 'react'
import './foot-bar.css'

/** The actions of a page, side by side at its foot: `<FootBar><Button size="large" …/></FootBar>`. */
export const FootBar = ({ children }: { children: ReactNode }) => <div className="foot-bar">{children}</div>
