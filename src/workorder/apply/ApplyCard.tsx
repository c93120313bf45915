/*
 * Draws one application as a card: number and state on top, then a picture, the subject, an
 * optional description, the time and the actions. It keeps no state of its own; the list passes in
 * the row, the tab and the buttons, and learns of a tap through onOpen.
 */
import type { ReactNode } from 'react'
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { readIcon } from '@/components/icon/readIcon'
import { formatDateTime, ImageAuto, PlainText, toLines } from '@/corekit'
import type { WorkOrderItem } from '@/services/workOrder'
import './apply-card.css'
import { iconOf } from './catalogues'
import { renderApplyStatus, type ApplyTab } from './statuses'

interface ApplyCardProps {
  /**
   * Order supplies the texts; Image, when there is one, takes the place of the catalogue's icon.
   */
  item: WorkOrderItem
  /** The tab under which it is listed; absent while its state is unknown. */
  tab: ApplyTab | undefined
  /** What the applicant has typed. */
  description?: string
  onOpen: () => void
  /** What can be done with it. */
  children: ReactNode
}

/** An application in a list; the whole card opens it. */
export function ApplyCard({ item: { Order, Image }, tab, description, onOpen, children }: ApplyCardProps) {
  // The subject goes through toLines before it is shown, and its name is held to two lines.
  const { OrderNo, Subject, CatalogueName, InputTime } = Order
  // Stands in when the row has no image, and also decides the colour class of its background.
  // Without a tab the state is left out altogether, as ApplyListPage wants for a row that has just
  // been changed.
  const icon = iconOf(CatalogueName)
  return (
    <article className="card apply-card">
      <header className="caption">
        <span>{OrderNo}</span>
        {tab && renderApplyStatus(Order, tab)}
      </header>
      {Image ? (
        <ImageAuto className="apply-card-picture" path={Image} />
      ) : (
        <span className={`apply-card-picture color-${readIcon(icon).color}`}>
          <Icon classText={icon} size={40} />
        </span>
      )}
      <div className="apply-card-texts">
        <CardName lines={2} onOpen={onOpen}>
          {toLines(Subject)}
        </CardName>
        {description && <PlainText className="caption apply-card-description" lines={3} text={description} />}
        <div className="apply-card-foot">
          <time className="caption">{formatDateTime(InputTime)}</time>
          <div className="apply-card-actions">{children}</div>
        </div>
      </div>
    </article>
  )
}
