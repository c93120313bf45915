/*
 * Turns a month's statistic into coloured slices, which the ring and the legend beside it share so
 * that their colours agree.
 */
import { Pending } from '@/corekit'
import type { EventStatistic } from '@/services/loyalty'
import { shortFigure } from './points'
import { RingChart } from './RingChart'

const COLORS = [
  '--teal',
  '--blue',
  '--orange',
  '--red',
  '--teal-deep',
  '--blue-deep',
  '--orange-deep',
  '--red-deep',
  '--grey',
  '--text-2',
]

/** This month's points by what they came from or went to. */
export function PointsChart({ title, statistic }: { title: string; statistic?: EventStatistic }) {
  // Undefined means still loading. An empty statistic goes on and shows an empty ring, no legend
  // entries and a sum of 0.
  if (!statistic) return <Pending rows={1} />
  const { Infos = [], Sum } = statistic
  // Colours repeat after the tenth slice: index 10 gives 10 % 10 = 0, which is the first colour
  // again.
  const slices = Infos.map(({ Name, Value }, i) => ({
    name: Name,
    value: Value,
    color: `var(${COLORS[i % COLORS.length]})`,
  }))
  return (
    <section className="card points-chart">
      <h2 className="card-title">{title}</h2>
      <div>
        <RingChart slices={slices} label={title} />
        <dl>
          {slices.map(({ name, value, color }) => (
            <div key={name}>
              <dt>
                <i style={{ background: color }} />
                {name}
              </dt>
              <dd>{shortFigure(value)}</dd>
            </div>
          ))}
          <div className="points-sum">
            <dt>总计</dt>
            <dd>{shortFigure(Sum)}</dd>
          </div>
        </dl>
      </div>
    </section>
  )
}
