import { PriceTable } from '@/components/priceTable/PriceTable'
import type { MeetingRoomDetail, TimePrice } from '@/services/resource'
import '../booking.css'
import './room-facts.css'

/** Name, size and place of a room, on the white ground below the bar. */
export const RoomHead = ({ room }: { room: NonNullable<MeetingRoomDetail['MeetingRoom']> }) => (
  <div className="room-head">
    <h2 className="detail-title">{room.RoomName}</h2>
    <p>{[room.MaxCapacity && `可容纳${room.MaxCapacity}人`, room.Address].filter(Boolean).join(' ｜ ')}</p>
  </div>
)

/** What the room costs in each part of the day. */
export const RoomPrices = ({ periods }: { periods: readonly TimePrice[] }) => (
  <section className="card booking-card">
    <h2 className="card-title">收费标准</h2>
    <PriceTable
      className="room-prices"
      rows={periods.map(({ TimeInterval = '', StartTime, EndTime, Price, Unit = '' }) => {
        return [TimeInterval, `${StartTime}-${EndTime}`, Price ? `${Price}${Unit}` : '免费']
      })}
    />
  </section>
)

/** What stands in the room anyway. */
export const RoomEquipment = ({ names }: { names: readonly string[] }) => (
  <section className="card booking-card">
    <h2 className="card-title">标准配置</h2>
    <div className="room-tags">
      {names.map(name => (
        <span key={name}>{name}</span>
      ))}
    </div>
  </section>
)
