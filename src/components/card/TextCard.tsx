import { HtmlContent, isBlankHtml } from '@/corekit'
import './text-card.css'

/** A text from the park's editor on a card of its own; nothing where there is none. */
export const TextCard = ({ title, html }: { title?: string; html: string | undefined }) =>
  !isBlankHtml(html) && (
    <section className="card text-card">
      {title && <h2 className="card-title">{title}</h2>}
      <HtmlContent html={html} />
    </section>
  )
