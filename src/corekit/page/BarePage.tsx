import type { ReactNode } from 'react'
import { history } from '../router/history'
import { pageStack } from '../router/stack'
import { hostSettings } from '../settings'
import { usePageContext } from './context'
import { NavigationBar } from './NavigationBar'

/** Stands in for a page that can't draw itself, with the way back, unless the phone draws that. */
export function BarePage({ children }: { children: ReactNode }) {
  const { layer } = usePageContext()
  const { pages, location } = pageStack.get()
  // A main page has a tab bar and no arrow, so there it comes only after a while.
  const isMain = pages[0]?.layer === layer
  return (
    <div className="page">
      {location.pathname !== '/index' && hostSettings.client.showheader && (
        <div className={isMain ? 'late' : undefined}>
          <NavigationBar left={<NavigationBar.Back onBack={() => history.back()} />} />
        </div>
      )}
      {children}
    </div>
  )
}
