/*
 * Lays out a circle as a card with picture, name, two lines of text and its counts, and leaves to
 * its user where a tap leads and what else can be done.
 */
import type { ReactNode } from 'react'
import { CardName } from '@/components/card/CardName'
import type { Circle } from '@/services/circle'
import './circle-row.css'
import { CircleCover } from './CircleCover'

interface CircleRowProps {
  circle: Circle
  /**
   * Handed to the name alone, so a tap on a button among the children is not wired to open the
   * circle.
   */
  onOpen: () => void
  /** What can be done with it. */
  children?: ReactNode
}

/** A circle in a list. */
export function CircleRow({ circle, onOpen, children }: CircleRowProps) {
  // Absent counts show as 0.
  const { CircleName, CircleAbout, IsSticky, JoinInNumber = 0, TopicsNumber = 0 } = circle
  return (
    <article className="card circle-row">
      <CircleCover circle={circle} hasType />
      <div className="circle-row-texts">
        <CardName onOpen={onOpen}>{CircleName}</CardName>
        <p className="two-lines">{CircleAbout}</p>
        <div className="circle-row-foot">
          <span className="circle-row-counts">
            {IsSticky && <b>置顶</b>}
            <span>成员 {JoinInNumber}</span>
            <span>动态 {TopicsNumber}</span>
          </span>
          {children}
        </div>
      </div>
    </article>
  )
}
