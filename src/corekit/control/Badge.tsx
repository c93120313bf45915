import { Badge as KitBadge } from 'antd-mobile'
import type { ReactNode } from 'react'
import './badge.css'

const MOST = 9

interface BadgeProps {
  /** True is a dot, a number a figure ("9+" above 9), a text itself. False, 0 and nothing show none. */
  content: boolean | number | string | null | undefined
  children?: ReactNode
}

/** A mark at the upper right of what stands in it, or by itself in a line. */
export function Badge({ content, children }: BadgeProps) {
  const shown = typeof content === 'number' && content > MOST ? `${MOST}+` : content || null
  return (
    <KitBadge className="badge" bordered={children !== undefined} content={shown === true ? KitBadge.dot : shown}>
      {children}
    </KitBadge>
  )
}
