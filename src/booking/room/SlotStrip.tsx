import { Skeleton } from 'antd-mobile'
import { useEffect, useRef } from 'react'
import { isInRange, type DaySlot, type SlotRange } from '../rules/slots'
import './slot-strip.css'

const LOOKS = [
  ['canselect', '可预订'],
  ['off', '不可订'],
  ['actived', '已被预订'],
  ['on', '已选择'],
] as const
const TEXTS: Record<string, string> = Object.fromEntries(LOOKS)

/** What is left of the first free slot when it has been scrolled into view. */
const EDGE = 10

interface SlotStripProps {
  /** Absent while they come. */
  slots: readonly DaySlot[] | undefined
  chosen: SlotRange | undefined
  onTap: (slot: DaySlot) => void
}

/** The half hours of a day in a row, above them what their looks mean. */
export function SlotStrip({ slots, chosen, onTap }: SlotStripProps) {
  const strip = useRef<HTMLDivElement>(null)
  const isThere = slots !== undefined

  // A new day begins with what can be had, not with the small hours.
  useEffect(() => {
    const first = strip.current?.querySelector<HTMLElement>('.on, .canselect')
    if (isThere && first) strip.current?.scrollTo({ left: first.offsetLeft - EDGE, behavior: 'smooth' })
  }, [isThere])

  const look = (slot: DaySlot) => (slot.state === 'canselect' && isInRange(slot, chosen) ? 'on' : slot.state)

  return (
    <>
      <div className="slot-legend">
        {LOOKS.map(([name, text]) => (
          <span key={name}>
            <i className={`slot-bar ${name}`} />
            {text}
          </span>
        ))}
      </div>
      <div className="slot-strip" ref={strip}>
        {slots?.map(slot => (
          <button
            key={slot.start}
            type="button"
            className={`slot ${look(slot)}`}
            aria-label={`${slot.start} ${TEXTS[look(slot)]}`}
            onClick={() => onTap(slot)}
          >
            {slot.start}
            <i className={`slot-bar ${look(slot)}`} />
          </button>
        ))}
        {!slots && <Skeleton animated className="slot-placeholder" />}
        {slots?.length === 0 && <p className="slot-none">当天没有可预订的时段</p>}
      </div>
    </>
  )
}
