import { expect, test } from 'vitest'
import type { Match } from './match'
import { matchPath, searchParam } from './match'
import { Redirect, resolveRoutes, Route, Switch } from './routes'

const Page = () => null
const addresses = (tree: React.ReactNode, pathname: string) =>
  resolveRoutes(tree, pathname).routes.map(({ match }) => match.url)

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
  expect(searchParam('?name=a%2526b+c&type', 'name')).toBe('a%26b+c')
  expect(searchParam('?name=x&type', 'type')).toBe('')
  expect(searchParam('?name=x', 'nam')).toBeUndefined()
})

test('every match is a page, the deepest in front, and builders may contain themselves', () => {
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
