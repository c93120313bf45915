import type { ReactNode } from 'react'
import { CardName } from '@/components/card/CardName'
import { ImageAuto } from '@/corekit'
import './market-card.css'

interface MarketCardProps {
  picture: string | undefined
  name: string | undefined
  /** Without it the card opens nothing. */
  onOpen?: () => void
  /** A row among others in one card, not a card of its own. */
  isRow?: boolean
  children: ReactNode
}

/** An institution or a product: its picture, its name and what there is to say in short. The whole card opens it. */
export const MarketCard = ({ picture, name, onOpen, isRow, children }: MarketCardProps) => (
  <article className={`market-card ${isRow ? 'is-row' : 'card'}`}>
    <ImageAuto className="market-card-picture" path={picture} />
    <div className="caption market-card-texts">
      {onOpen ? <CardName onOpen={onOpen}>{name}</CardName> : <h3 className="item-title one-line">{name}</h3>}
      {children}
    </div>
  </article>
)
