import type { ReactNode } from 'react'
import { CardName } from '@/components/card/CardName'
import './flow-card.css'

interface FlowCardProps {
  title: string | undefined
  /** How it stands. */
  status: ReactNode
  onOpen: () => void
  children: ReactNode
}

/** An application by its name and by where it stands. */
export const FlowCard = ({ title, status, onOpen, children }: FlowCardProps) => (
  <article className="card flow-card">
    <div>
      <CardName onOpen={onOpen}>{title}</CardName>
      <p className="caption">{children}</p>
    </div>
    {status}
  </article>
)
