import type { ReactNode } from 'react'
import { Drawer, hostSettings } from '@/corekit'
import './choice-drawer.css'

interface ChoiceDrawerProps {
  open: boolean
  onClose: () => void
  onBackKey?: () => void
  title: string
  /** Over the whole width. */
  full?: boolean
  /** What stands still above and below the list. */
  head?: ReactNode
  foot?: ReactNode
  children: ReactNode
}

/** A list to choose from that slides in from the right. */
export const ChoiceDrawer = ({ title, head, foot, children, ...drawer }: ChoiceDrawerProps) => (
  <Drawer {...drawer} className="choice-drawer">
    {hostSettings.client.showheader && <h2 className="section-title one-line choice-drawer-title">{title}</h2>}
    {head}
    <div className="choice-drawer-list">{children}</div>
    {foot}
  </Drawer>
)
