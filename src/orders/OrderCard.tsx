import type { ReactNode } from 'react'
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { isRoomType } from '@/components/resource/kinds'
import { formatDate, ImageAuto } from '@/corekit'
import { filePictureService } from '@/services/file'
import type { ResourceOrder } from '@/services/resource'
import './order-card.css'

interface OrderCardProps {
  order: ResourceOrder
  status: ReactNode
  /** Also what the order cost before any discount. */
  originalPrice?: boolean
  /** The one button that the state of the order allows. */
  action?: ReactNode
  onOpen: () => void
}

/** Rooms are booked by the hours of a day, all else by days. */
const timeText = ({ ResourceType, StartDate, EndDate }: ResourceOrder) =>
  isRoomType(ResourceType)
    ? formatDate(StartDate, 'yyyy-MM-dd hh:mm') + formatDate(EndDate, '~ hh:mm')
    : `${formatDate(StartDate)} ~ ${formatDate(EndDate)}`

/** An order in a list; the whole card opens it. */
export function OrderCard({ order, status, originalPrice, action, onOpen }: OrderCardProps) {
  const { RoomID, ResourceName, TotalAmount, OriginalPrice, RoomAddress } = order
  const picture = RoomID && filePictureService.getPictureSrc({ BindTableName: 'KXRoom', BindTableID: RoomID })
  return (
    <article className="card order-card">
      <ImageAuto className="order-card-picture" src={picture || undefined} />
      <div className="order-card-texts">
        <header>
          <CardName onOpen={onOpen}>{ResourceName}</CardName>
          {status}
        </header>
        <p className="one-line order-card-price">
          ￥{TotalAmount}
          {originalPrice && OriginalPrice ? <del className="caption">￥{OriginalPrice}</del> : null}
        </p>
        <p className="caption one-line">
          <Icon name="clock" />
          {timeText(order)}
        </p>
        <p className="caption one-line">
          <Icon name="map-pin" />
          {RoomAddress}
        </p>
        {action && <div className="order-card-action">{action}</div>}
      </div>
    </article>
  )
}
