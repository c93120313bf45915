import { filePreviewRoutes } from '@/components/preview/routes'
import { lazyPage, Route, Switch, type Match } from '@/corekit'

const FileListPage = lazyPage(() => import('./FileListPage'))

/** A folder beneath a folder, as deep as they go. */
const folder = (path: string) => (
  <Route path={`${path}/:id/:fileName`} component={FileListPage}>
    {fileSubFolderRoutes}
  </Route>
)

/** What a folder opens: files first, since their address would pass for that of a folder. */
const fileSubFolderRoutes = (match: Match) => (
  <Switch>
    {filePreviewRoutes(match)}
    {folder(match.path)}
  </Switch>
)

/** The library of the person's unit. */
export const fileRoutes = (match: Match) => (
  <Route path={`${match.path}/file`} component={FileListPage}>
    {match => (
      <>
        {filePreviewRoutes(match)}
        {folder(`${match.path}/fileSubList`)}
      </>
    )}
  </Route>
)
