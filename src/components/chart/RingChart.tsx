import { ArcElement, Chart, DoughnutController, Tooltip } from 'chart.js'
import { useEffect, useRef, useState } from 'react'
import './ring-chart.css'

Chart.register(ArcElement, DoughnutController, Tooltip)

export interface Slice {
  name: string
  value: number
  /** Name of a colour among the style's variables, such as "--teal". */
  color: string
}

/** "空间预订 : 120 (48.78%)" */
const sliceText = ({ name, value }: Slice, slices: readonly Slice[]) => {
  const total = slices.reduce((sum, slice) => sum + slice.value, 0)
  return `${name} : ${value} (${Number(((value * 100) / total).toFixed(2))}%)`
}

/** Shares of a whole as a ring; a tap on a slice names it. Made for pages that are loaded when they are opened. */
export function RingChart({ slices, label }: { slices: readonly Slice[]; label: string }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const [tapped, setTapped] = useState<string>()
  // Drawn anew only when there is something else to see.
  const content = JSON.stringify(slices)
  useEffect(() => {
    const element = canvas.current
    const shown = JSON.parse(content) as Slice[]
    if (!element || !shown.length) return
    const style = getComputedStyle(element)
    const chart = new Chart(element, {
      type: 'doughnut',
      data: {
        labels: shown.map(({ name }) => name),
        datasets: [
          {
            data: shown.map(({ value }) => value),
            backgroundColor: shown.map(({ color }) => style.getPropertyValue(color)),
            borderColor: style.getPropertyValue('--card'),
            borderWidth: 2,
            hoverOffset: 4,
          },
        ],
      },
      options: {
        cutout: '76%',
        layout: { padding: 4 },
        maintainAspectRatio: false,
        plugins: {
          tooltip: {
            // The library would cut a text that is wider than the ring.
            enabled: false,
            external: ({ tooltip }) => {
              const slice = tooltip.opacity ? shown[tooltip.dataPoints[0]?.dataIndex ?? -1] : undefined
              setTapped(slice && sliceText(slice, shown))
            },
          },
        },
      },
    })
    return () => chart.destroy()
  }, [content])
  return (
    <div
      className="ring-chart"
      role="img"
      aria-label={`${label}：${slices.map(slice => sliceText(slice, slices)).join('，')}`}
    >
      {slices.length > 0 && <canvas ref={canvas} />}
      {tapped && slices.length > 0 && <span>{tapped}</span>}
    </div>
  )
}
