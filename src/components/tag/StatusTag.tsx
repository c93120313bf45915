import type { ReactNode } from 'react'
import './status-tag.css'

/** Colour by kind of state: something waits, is under way or passed, is over, or went wrong. */
export type StatusKind = 'waiting' | 'active' | 'over' | 'refused'

export const StatusTag = ({ kind, children }: { kind: StatusKind; children: ReactNode }) => (
  <span className={`status-tag status-tag-${kind}`}>{children}</span>
)
