import { useContext, useMemo, useState, type ReactNode } from 'react'
import { Scope } from '../model/instance'
import type { Location } from '../router/history'
import type { Match } from '../router/match'
import { LocationContext, PageContext, usePageContext } from './context'

export interface EmbedOptions {
  /** Gets the page itself, to call its operations. */
  onRef?: (page: unknown) => void
  /** A state of its own, although the outer page has the same model open. */
  ownState?: boolean
}

/** A page as `template` gives it: a route's component, or embedded in another page. */
export type PublishedPage<Own extends object = object> = (
  props: Own & { match: Match; location: Location; onRef?: EmbedOptions['onRef'] },
) => ReactNode

interface EmbeddedProps<Own extends object> {
  page: PublishedPage<Own>
  match: Match
  /** That of the outer page. */
  drawing: object
  own: Own & EmbedOptions
}

/** Draws a page within a page: no bar and no frame, but a life cycle of its own at the outer page's address. */
export function Embedded<Own extends object>({ page: Page, match, drawing, own }: EmbeddedProps<Own>) {
  const { layer, scope: outer } = usePageContext()
  const location = useContext(LocationContext)
  const { ownState, ...properties } = own
  const [scope] = useState(() => (ownState ? new Scope(outer) : outer))
  const context = useMemo(() => ({ layer, scope, isEmbedded: true }), [layer, scope])
  return (
    <PageContext value={context}>
      <Page {...(properties as Own)} {...{ drawing }} match={match} location={location} />
    </PageContext>
  )
}
