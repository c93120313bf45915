import { useState } from 'react'
import './ring-chart.css'

interface Slice {
  name: string
  value: number
  color: string
}

const SIZE = 132
const RADIUS = 53.5
/** Once around. */
const ROUND = 2 * Math.PI * RADIUS
/** Between two slices. */
const GAP = 2

/** Where each slice lies on the ring, and what it says: "空间预订 : 120 (48.78%)". */
function layOut(slices: readonly Slice[], total: number) {
  let end = 0
  return slices.map(({ name, value, color }) => {
    const part = value / total || 0
    const length = part * ROUND
    // A slice that is all there is has no gap, and the smallest can still be seen.
    const gap = part === 1 ? 0 : Math.min(GAP, length / 2)
    const start = end + gap / 2
    end += length
    const text = `${name} : ${value} (${Number((part * 100).toFixed(2))}%)`
    return { name, color, text, dashes: `0 ${start} ${length - gap} ${ROUND}` }
  })
}

/** Shares of a whole as a ring; a tap on a slice names it. */
export function RingChart({ slices, label }: { slices: readonly Slice[]; label: string }) {
  const [tapped, setTapped] = useState<string>()
  const total = slices.reduce((sum, { value }) => sum + value, 0)
  const arcs = layOut(slices, total)
  const named = arcs.find(({ name }) => name === tapped)
  const close = () => setTapped(undefined)
  return (
    <div
      className="ring-chart"
      role="img"
      aria-label={`${label}：${arcs.map(({ text }) => text).join('，')}`}
      onClickCapture={close}
      onMouseLeave={close}
    >
      <svg viewBox={`${-SIZE / 2} ${-SIZE / 2} ${SIZE} ${SIZE}`}>
        {!total && <circle className="ring-empty" r={RADIUS} />}
        {arcs.map(({ name, color, dashes }) => (
          <circle
            key={name}
            className={name === tapped ? 'ring-slice is-tapped' : 'ring-slice'}
            r={RADIUS}
            stroke={color}
            strokeDasharray={dashes}
            onClick={() => setTapped(name)}
          />
        ))}
      </svg>
      {named && <span>{named.text}</span>}
    </div>
  )
}
