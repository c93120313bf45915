/*
 * Lays out one card of a list: the title goes to CardName together with the handler that opens it,
 * the children stand in a paragraph beneath, and an empty or missing status leaves out the tag.
 */
import { CardName } from 'components/card/CardName'
import { StatusTag, type StatusKind } from 'components/tag/StatusTag'
import type { ReactNode } from 'react'
import './flow-card.css'

interface FlowCardProps {
  title: string | undefined
  status: string | undefined
  kind: StatusKind
  onOpen: () => void
  children: ReactNode
}

/** An application by its name and by the state of its flow. */
export const FlowCard = ({ title, status, kind, onOpen, children }: FlowCardProps) => (
  <article className="card flow-card">
    <div>
      <CardName onOpen={onOpen}>{title}</CardName>
      <p>{children}</p>
    </div>
    {status && <StatusTag kind={kind}>{status}</StatusTag>}
  </article>
)
