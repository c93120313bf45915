/*
 * Shows a park's two areas, and on demand its rates and parking spaces. Areas and parking spaces
 * use `||`, so a 0 there appears as `--`; the rates use `??`, so a rate of 0 stays 0% and a
 * missing one becomes 0% too.
 */
import { useState } from 'react'
import { Icon } from '@/components/icon/Icon'
import type { ParkBase } from '@/services/parkBase'

/**
 * Takes text as well as numbers, because a missing value arrives as `--`; the unit follows it even
 * then.
 */
const Figure = ({ label, value, unit }: { label: string; value: number | string; unit: string }) => (
  <div>
    <dt className="caption">{label}</dt>
    <dd>
      {value}
      <small>{unit}</small>
    </dd>
  </div>
)

/** How large and how green the park is. The lesser figures fold away, unless they are always shown. */
export function ParkFigures({ park, isOpen: isAlwaysOpen }: { park: Partial<ParkBase>; isOpen: boolean }) {
  // Matters only while `isAlwaysOpen` is false: otherwise the button that changes it isn't
  // rendered.
  const [isUnfolded, setUnfolded] = useState(false)
  const isOpen = isAlwaysOpen || isUnfolded
  return (
    <section className="card park-figures">
      <dl className="park-areas">
        <Figure label="建筑面积" value={park.TotalBulidingArea || '--'} unit="㎡" />
        <Figure label="绿化面积" value={park.AfforestedArea || '--'} unit="㎡" />
      </dl>
      {!isAlwaysOpen && (
        <button type="button" aria-label="更多数据" aria-expanded={isOpen} onClick={() => setUnfolded(!isOpen)}>
          <Icon name="caret-down-bold" size={14} />
        </button>
      )}
      {isOpen && (
        <dl className="park-rates">
          <Figure label="绿化率" value={park.AfforestedRate ?? 0} unit="%" />
          <Figure label="容积率" value={park.ActualVolumeRate ?? 0} unit="%" />
          <Figure label="得房率" value={park.RoomRate ?? 0} unit="%" />
          <Figure label="停车位" value={park.ParkingSpace || '--'} unit="个" />
        </dl>
      )}
    </section>
  )
}
