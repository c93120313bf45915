/*
 * Shows the readings of a weather station: two weather values in a banner and, beneath the station
 * tabs, six device values. Mounting asks the `environment` model for a reading; the answer lands
 * in `detail`, and rendering turns the two cell tables into labelled values with their units.
 */
import { Tabs, template, ViewComponent } from '@/corekit'
import type { EnvironmentReading } from '@/services/iot'
import './environment.css'
import './environment.model'

const STATIONS = [{ title: 'IWS7' }]

type Cell = [field: keyof EnvironmentReading, unit: string, label: string]

const WEATHER: Cell[] = [
  ['Temperature', '℃', '温度数据'],
  ['Humidity', '%', '湿度数据'],
]
const DEVICE: Cell[] = [
  ['Battery', '%', '电量数据'],
  ['Rainfall', 'mm', '历史降雨总量'],
  ['Illumination', 'Lux', '光强数据'],
  ['Pressure', 'hPa', '⽓压数据'],
  ['Wind_direction', '°', '风向数据'],
  ['Wind_speed', 'm/s', '风速数据'],
]

/** What the park's weather station measures. Without an answer the last reading stays, or zeros. */
class EnvironmentMonitorPage extends ViewComponent.Base<'environment'> {
  override headerContent = '环境监测'
  override showloading = false
  override bodyClass = 'environment-container'

  override componentDidMount() {
    // The model is shared and may still hold a tab from an earlier visit, so the first one is
    // chosen again.
    this.input({ linkID: 0 })
    this.dispatch({ type: 'getEnvironmentMonitor', error: () => undefined })
  }

  /**
   * Lets the page render at once, before a reading has come or when none comes.
   */
  protected override hasContent() {
    return true
  }

  private renderCells(cells: Cell[]) {
    // Until the first answer `detail` is missing; the empty object then makes the cells fall back
    // to 0, such as 0℃.
    const { detail = {} } = this.props.state
    return cells.map(([field, unit, label]) => (
      <div key={field} className="environment-cell">
        <strong>
          {detail[field] || 0}
          {unit}
        </strong>
        <span>{label}</span>
      </div>
    ))
  }

  override renderBody() {
    const { linkID = 0 } = this.props.state
    return (
      <>
        <div className="environment-banner">{this.renderCells(WEATHER)}</div>
        <Tabs tabs={STATIONS} index={linkID} onTap={linkID => this.input({ linkID })} />
        <section className="card environment-device">
          <h2 className="card-title">设备信息</h2>
          <div className="environment-cells">{this.renderCells(DEVICE)}</div>
        </section>
      </>
    )
  }
}

export default template(EnvironmentMonitorPage, 'environment')
