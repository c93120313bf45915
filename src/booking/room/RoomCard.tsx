/*
 * Draws one room as a card with picture, size, capacity, building and a button for booking. It
 * holds no state and reports taps through its two callbacks.
 */
import { CardName } from 'components/card/CardName'
import { Button, ImageAuto } from 'corekit'
import type { Resource } from 'services/resource'
import './room-card.css'

interface RoomCardProps {
  room: Resource
  onOpen: () => void
  onBook: () => void
}

/** A room of the list; the whole card opens it. */
export function RoomCard({ room, onOpen, onBook }: RoomCardProps) {
  // An empty FileUsageUrl falls through to the first of ImgUrls, just as a missing one does.
  // Without FreeItems the room counts as taken, which shows the disabled button instead of the
  // booking one.
  const { RoomName, ChargingArea, MaxCapacity, BuildingName, FileUsageUrl, ImgUrls, FreeItems = 0 } = room
  return (
    <article className="card room-card">
      <ImageAuto className="room-card-picture" path={FileUsageUrl || ImgUrls?.[0]} />
      <div className="room-card-texts">
        <CardName onOpen={onOpen}>{RoomName}</CardName>
        <p>
          {ChargingArea}㎡ | 可容纳{MaxCapacity}人
        </p>
        <div className="room-card-foot">
          <span>{BuildingName}</span>
          {FreeItems > 0 ? (
            <Button className="room-card-action" color="primary" fill="outline" size="small" onClick={onBook}>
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
