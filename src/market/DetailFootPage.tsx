import { FootBar } from '@/components/bar/FootBar'
import { FavoriteButtonPage } from '@/components/favorite'
import { MarkButton } from '@/components/mark/MarkButton'
import { Button, setEventWithLabel, template, ViewComponent, type Id, type TrackingEvent } from '@/corekit'
import './detail-foot.css'
import type { MarketTable } from './pictures'

interface DetailFootProps {
  table: MarketTable
  id: Id
  /** Absent until the record has come: before that, nothing here could do its work. */
  name: string | undefined
  collected: TrackingEvent
  /** Two quick taps are one consultation: the button is inert until what this returns has ended. */
  onConsult: () => unknown
  onApply: () => void
}

/** What somebody can do with an institution or a product, at the foot of its page. */
class DetailFootPage extends ViewComponent.Base<never, never, DetailFootProps> {
  override renderBody() {
    const { table, id, name, collected, onConsult, onApply } = this.props
    const isReady = name !== undefined
    return (
      <div className="detail-foot" inert={!isReady}>
        <FootBar>
          <MarkButton icon="headset" label="咨询" text="咨询" onTap={onConsult} />
          {this.renderEmbeddedView(FavoriteButtonPage, {
            BindTableName: table,
            BindTableID: id,
            Title: name ?? '',
            BindTableValue: name ?? '',
            isIcon: true,
            favoriteSuccess: () => setEventWithLabel(collected),
          })}
          <Button color="primary" size="large" disabled={!isReady} onClick={onApply}>
            服务申请
          </Button>
        </FootBar>
      </div>
    )
  }
}

export default template(DetailFootPage)
