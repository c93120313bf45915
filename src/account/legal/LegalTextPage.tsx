/*
 * Turns a plain structure of title, sections and clauses into a published page. legalTextPage
 * builds a component class around one text and its options, and renderClause draws each clause,
 * with or without a list. Paragraphs, headings and clause texts serve as React keys, so they have
 * to differ among their siblings.
 */
import { template, ViewComponent, type PublishedPage } from '@/corekit'
import './legal-text.css'
import type { LegalClause, LegalText } from './text'

export interface LegalTextOptions {
  /** The bar gets a shadow while the text is scrolled. */
  barShadow?: boolean
  /** "showheader=false" in the address hides the bar. */
  mayHideBar?: boolean
}

/** An agreement or a policy to read. */
export function legalTextPage(text: LegalText, { barShadow = false, mayHideBar }: LegalTextOptions): PublishedPage {
  class LegalTextPage extends ViewComponent.Base {
    override headerContent = text.title
    override bodyClass = 'white-bg'
    override barShadow = barShadow
    /**
     * Undefined unless the option is on. Then an address without the parameter gives true, and
     * only the exact text "false" gives false.
     */
    override showheader = mayHideBar ? this.getSearchParam('showheader') !== 'false' : undefined

    override renderBody() {
      return (
        <article className="legal-text">
          {text.intro?.map(paragraph => (
            <p key={paragraph}>{paragraph}</p>
          ))}
          {text.sections.map(({ heading, clauses }) => (
            <section key={heading}>
              <h2>{heading}</h2>
              {clauses.map(renderClause)}
            </section>
          ))}
        </article>
      )
    }
  }
  return template(LegalTextPage)
}

function renderClause(clause: LegalClause) {
  // A bare string becomes a clause with an empty list, so one markup serves both forms.
  const { text, items } = typeof clause === 'string' ? { text: clause, items: [] } : clause
  return (
    <div key={text}>
      <p>{text}</p>
      {items.map(item => (
        <p key={item} className="legal-text-item">
          {item}
        </p>
      ))}
    </div>
  )
}
