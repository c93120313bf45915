/*
 * Checks which pages an address opens, without drawing any: the route elements go to
 * `resolveRoutes` as plain data, and the matched addresses are compared from the lowest page up.
 * Path matching and query reading are tested on their own first.
 */
import { expect, test } from 'vitest'
import type { Match } from './match'
import { matchPath, searchParam } from './match'
import { Redirect, resolveRoutes, Route, Router, Switch } from './routes'

const Page = () => null
const addresses = (tree: React.ReactNode, pathname: string) =>
  resolveRoutes(tree, pathname).routes.map(({ match }) => match.url)

// The address is split before it is decoded, so `%2F` stays inside one segment; `100%` can't be
// decoded and is kept as it stands.
test.each([
  ['/survey', '/surveysuccess', undefined],
  ['/survey', '/survey/3/', {}],
  ['/room/:id', '/room/', undefined],
  ['/room/:name', '/room/A%2FB%20%25/x', { name: 'A/B %' }],
  ['/room/:name', '/room/100%', { name: '100%' }],
  ['/home/:id/note/:id', '/home/1/note/2', { id: '2' }],
])('%s takes %s: %o', (path, pathname, params) => {
  expect(matchPath(path, pathname)?.params).toEqual(params)
})

test('a query is decoded once, and a plus stays a plus', () => {
  // `%2526` becomes `%26`; a second decoding would turn it into `&`.
  expect(searchParam('?name=a%2526b+c&type', 'name')).toBe('a%26b+c')
  expect(searchParam('?name=x&type', 'type')).toBe('')
  expect(searchParam('?name=x', 'nam')).toBeUndefined()
})

test('every match is a page, the deepest in front, and builders may contain themselves', () => {
  // The recursion ends because a route's children are called only when it matches, and each round
  // asks for a longer address.
  const noteRoutes = (match: Match): React.ReactNode => (
    <>
      <Route path={`${match.path}/note/:id/edit`} component={Page} />
      <Route path={`${match.path}/note/:id`} component={Page}>
        {noteRoutes}
      </Route>
    </>
  )
  const tree = (
    <Route path="/index" component={Page}>
      {noteRoutes}
    </Route>
  )
  // The edit route is collected before the note it belongs to; sorting by depth puts it last.
  expect(addresses(tree, '/index/note/1/note/2/edit')).toEqual([
    '/index',
    '/index/note/1',
    '/index/note/1/note/2',
    '/index/note/1/note/2/edit',
  ])
  expect(addresses(tree, '/index/unknown')).toEqual(['/index'])
})

test('a switch takes its first match: also from a fragment, by a test on the parameters, or the rest', () => {
  const tree = (
    <Switch>
      <>
        <Route path="/resource/:type" accept={({ type }) => ['3', '6'].includes(type ?? '')} component={Page} />
      </>
      <Route path="/resource/:kind" component={Page} />
      <Redirect to="/index" />
    </Switch>
  )
  expect(resolveRoutes(tree, '/resource/6').routes[0]?.match.params).toEqual({ type: '6' })
  expect(resolveRoutes(tree, '/resource/2').routes[0]?.match.params).toEqual({ kind: '2' })
  expect(resolveRoutes(tree, '/other').redirect).toBe('/index')
})

test('the sign-in lies above whichever page asks for it, and nowhere else', () => {
  const signIn = {
    load: () => undefined,
    waiting: Page,
    routes: ({ match }: { match: Match }) => (
      <Route path={`${match.path}/login`} component={Page}>
        {({ path }) => <Route path={`${path}/code`} component={Page} />}
      </Route>
    ),
  }
  const tree = (
    <Router history={undefined} signIn={signIn}>
      <Switch>
        <Route path="/login" component={Page} />
        <Route path="/file" component={Page}>
          {({ path }) => (
            <Switch>
              <Route path={`${path}/folder/:id/:name`} component={Page} />
              <Route path={`${path}/:unknown`} component={Page} />
            </Switch>
          )}
        </Route>
        <Redirect to="/file" />
      </Switch>
    </Router>
  )
  expect(addresses(tree, '/file/login/code')).toEqual(['/file', '/file/login', '/file/login/code'])
  // Without its last segment the address would be `/file/folder/7`, but the routes there reach
  // only `/file/folder`, so `login` is read as the folder's `:name`.
  expect(addresses(tree, '/file/folder/7/login')).toEqual(['/file', '/file/folder/7/login'])
  expect(addresses(tree, '/file/folder/7/login/login')).toEqual([
    '/file',
    '/file/folder/7/login',
    '/file/folder/7/login/login',
  ])
  // With `login` as the first segment there is no page beneath to ask, so the ordinary route takes
  // it.
  expect(addresses(tree, '/login/find')).toEqual(['/login'])
  // `/nowhere` opens no page, so the whole address falls through to the redirect.
  expect(resolveRoutes(tree, '/nowhere/login').redirect).toBe('/file')
})
