/*
 * Starts the sample app and lays out its routes. The first three imports run for their side
 * effects, in the order written. Pages are loaded on demand, and each nested route builds its path
 * from its parent's match. The switch takes the first route that fits, so the redirect to the
 * notes has to stay last.
 */
import '@/shell/hostBridge'
import 'antd-mobile/es/global'
import '@/styles/tokens.css'
import { withAttachPreviewRoute } from '@/components/preview/routes'
import { app, lazyPage, loadLazyModule, Redirect, Route, Router, Switch, type Match } from '@/corekit'
import { unmountedRoutes } from './UnmountedPage'

// Small pages that show the framework layer at work: a paged list, a record that opens further records above it, the
// controls, and a request form.
const NoteList = lazyPage(() => import('./NoteListPage'))
const Note = lazyPage(() => import('./NotePage'))
const NoteAdd = lazyPage(() => import('./NoteAddPage'))
const Controls = lazyPage(() => import('./ControlsPage'))
const ControlsDisplay = lazyPage(() => import('./ControlsDisplayPage'))
const Form = lazyPage(() => import('./FormPage'))

const signIn = loadLazyModule(async () => ({ routes: (await import('@/account/routes')).signInAbove }))

/**
 * Passes itself on as the child function, so a note can open another above it to any depth:
 * /notes/note/:id, then /notes/note/:id/note/:id. Calling it here instead of passing it would
 * never end.
 */
const noteRoutes = (match: Match) => (
  <Route path={`${match.path}/note/:id`} component={Note}>
    {noteRoutes}
  </Route>
)

app.router(({ history }) => (
  <Router history={history} signIn={signIn}>
    <Switch>
      <Route path="/notes" component={NoteList}>
        {match => (
          <>
            <Route path={`${match.path}/add`} component={NoteAdd} />
            {noteRoutes(match)}
          </>
        )}
      </Route>
      <Route path="/controls" component={Controls}>
        {match => <Route path={`${match.path}/display`} component={ControlsDisplay} />}
      </Route>
      {unmountedRoutes({ path: '', url: '', params: {} })}
      {withAttachPreviewRoute({ path: '/form', component: Form })}
      <Redirect to="/notes" />
    </Switch>
  </Router>
))
app.start('#root')
