/*
 * Draws one resource of a list with its picture, name, facts and a booking button. It keeps no
 * state: the caller supplies the facts and handles both actions.
 */
import type { ReactNode } from 'react'
import { CardName } from '@/components/card/CardName'
import { Button, ImageAuto } from '@/corekit'
import type { Resource } from '@/services/resource'
import './resource-card.css'

interface ResourceCardProps {
  resource: Resource
  /** On the picture. */
  badge?: string
  /** Below the name. */
  facts: ReactNode
  onOpen: () => void
  onBook: () => void
}

/** What can be booked, in a list; the whole card opens it. */
export function ResourceCard({ resource, badge, facts, onOpen, onBook }: ResourceCardProps) {
  // A missing `FreeItems` counts as 0, so a resource of unknown occupancy gets the disabled "已占用"
  // button rather than one that books. The picture is `FileUsageUrl`; if that is missing or empty,
  // the first of `ImgUrls` takes its place.
  const { RoomName, BuildingName, FileUsageUrl, ImgUrls, FreeItems = 0 } = resource
  return (
    <article className="card resource-card">
      <div className="resource-card-picture">
        <ImageAuto path={FileUsageUrl || ImgUrls?.[0]} />
        {badge && <span>{badge}</span>}
      </div>
      <div className="caption resource-card-texts">
        <CardName onOpen={onOpen}>{RoomName}</CardName>
        <p>{facts}</p>
        <div className="resource-card-foot">
          <span className="one-line">{BuildingName}</span>
          {FreeItems > 0 ? (
            <Button className="resource-card-action" color="primary" fill="outline" size="small" onClick={onBook}>
              我要预订
            </Button>
          ) : (
            <Button size="small" disabled>
              已占用
            </Button>
          )}
        </div>
      </div>
    </article>
  )
}
