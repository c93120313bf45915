import 'shell/hostBridge'
import 'antd-mobile/es/global'
import 'styles/tokens.css'
import { app, lazyPage, Redirect, Route, Router, Switch, type Match } from 'corekit'

// Small pages that show the framework layer at work: a paged list, and a record that opens further records above it.
const NoteList = lazyPage(() => import('./NoteListPage'))
const Note = lazyPage(() => import('./NotePage'))

const noteRoutes = (match: Match) => (
  <Route path={`${match.path}/note/:id`} component={Note}>
    {noteRoutes}
  </Route>
)

app.router(({ history }) => (
  <Router history={history}>
    <Switch>
      <Route path="/notes" component={NoteList}>
        {noteRoutes}
      </Route>
      <Redirect to="/notes" />
    </Switch>
  </Router>
))
app.start('#root')
