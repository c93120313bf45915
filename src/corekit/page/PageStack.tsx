/*
 * Draws the router's stack as layers, the last of them in front. All layers get the stack's one
 * location, as a property and through a context, while the match is each page's own. A layer that
 * gets covered turns inert and keeps what `lastUsed` gives, to hand it to `enter` when it is in
 * front again.
 */
import { memo, useEffect, useMemo, useRef, useSyncExternalStore, type ComponentType } from 'react'
import { enter, lastUsed } from '../overlay/focus'
import type { Location } from '../router/history'
import type { Match } from '../router/match'
import { pageStack, type OpenPage } from '../router/stack'
import { BarePage } from './BarePage'
import { Boundary } from './Boundary'
import { LocationContext, PageContext } from './context'
import './page.css'

/** What the router hands to the component of a route. */
interface RouteComponentProps {
  match: Match
  location: Location
}

/** All opened pages, one above the other. Only the one in front takes focus and taps and is read out. */
export function PageStack() {
  const { pages, location } = useSyncExternalStore(pageStack.subscribe, pageStack.get)
  return pages.map((page, i) => (
    <PageLayer key={page.layer.id} page={page} location={location} isCovered={i < pages.length - 1} />
  ))
}

interface PageLayerProps {
  page: OpenPage
  location: Location
  isCovered: boolean
}

const PageLayer = memo(function PageLayer({ page, location, isCovered }: PageLayerProps) {
  const { layer, match } = page
  // Stays the same object while the layer does; a new one for each address would redraw all that
  // reads the context.
  const context = useMemo(() => ({ layer, scope: layer.scope, isEmbedded: false }), [layer])
  const Page = page.component as ComponentType<RouteComponentProps>
  // Null until the layer has been covered, so a page that opens in front enters without an opener.
  const opener = useRef<HTMLElement>(null)
  useEffect(() => {
    if (isCovered) opener.current = lastUsed()
    else enter(layer.element.current, opener.current)
  }, [isCovered, layer])
  return (
    <PageContext value={context}>
      <section className="layer" ref={layer.element} inert={isCovered}>
        <Boundary Frame={BarePage}>
          <LocationContext value={location}>
            <Page match={match} location={location} />
          </LocationContext>
        </Boundary>
      </section>
    </PageContext>
  )
})
