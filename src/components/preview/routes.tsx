import type { ComponentProps } from 'react'
import { lazyPage, Route, type Match } from '@/corekit'

const FilePreviewPage = lazyPage(() => import('./FilePreviewPage'))

export const filePreviewRoutes = (match: Match) => (
  <Route path={`${match.path}/preview/:url/:title/:previewid`} component={FilePreviewPage} />
)

/** The route of a page with attachments. `previewPath` opens one of them above the page, which keeps what was typed. */
export const withAttachPreviewRoute = ({ children, ...route }: ComponentProps<typeof Route>) => (
  <Route {...route}>
    {match => (
      <>
        {filePreviewRoutes(match)}
        {children?.(match)}
      </>
    )}
  </Route>
)
