import { NoticeBar as KitNoticeBar } from 'antd-mobile'
import type { ReactNode } from 'react'
import './notice-bar.css'

interface MarqueeProps {
  /** Text or elements in one line. */
  children: ReactNode
  /** Stands still at its beginning. */
  isHeld?: boolean
  onClick?: () => void
}

/** A line that runs, again and again, when it is longer than its place: a file name, a long title. */
export const Marquee = (props: MarqueeProps) => <Line {...props} className="marquee" icon={null} />

/** A notice above a list, with a loudspeaker unless `icon` says otherwise, and an arrow when it can be tapped. */
export const NoticeBar = (props: MarqueeProps & { icon?: ReactNode }) => (
  <Line {...props} className="notice" extra={props.onClick && <span className="notice-arrow" />} />
)

interface LineProps extends MarqueeProps {
  className: string
  icon?: ReactNode
  extra?: ReactNode
}

const Line = ({ children, isHeld = false, ...props }: LineProps) => (
  // The kit can't stop a running line, and never starts one whose delay lies below nothing.
  <KitNoticeBar {...props} key={String(isHeld)} delay={isHeld ? -1 : 1000} content={children} />
)
