import { lazyPage, Route, type Match } from '@/corekit'

/** The headlines; `articleDetailRoutes` must lie beneath it wherever it is mounted, or its rows open nothing. */
export const ArticleHomePage = lazyPage(() => import('./article/ArticleHomePage'))
const ArticleDetailPage = lazyPage(() => import('./article/ArticleDetailPage'))

const detail = (path: string) => <Route path={path} component={ArticleDetailPage} />

/** Rows open the short path, messages and stored links the long one. */
export const articleDetailRoutes = (match: Match) => (
  <>
    {detail(`${match.path}/articleDetail/:id`)}
    {detail(`${match.path}/article/articleDetail/:id`)}
  </>
)

/** Takes a search text as "key". */
export const articleHomeRoutes = (match: Match) => (
  <Route path={`${match.path}/articleHome`} component={ArticleHomePage}>
    {articleDetailRoutes}
  </Route>
)

/** Where messages lead: the article stands in the query as "ID". */
export const articleSliderRoutes = (match: Match) => detail(`${match.path}/article/slider`)
