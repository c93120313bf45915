import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'
import { workOrderCreateRoutes } from '@/workorder/create/routes'

const PolicyListPage = lazyPage(() => import('./PolicyListPage'))
const PolicyMatchingPage = lazyPage(() => import('./PolicyMatchingPage'))
const PolicySearchPage = lazyPage(() => import('./PolicySearchPage'))
const PolicyDetailPage = lazyPage(() => import('./PolicyDetailPage'))
const PolicyInterpretationPage = lazyPage(() => import('./PolicyInterpretationPage'))
const PolicyInterpretationDetailPage: PublishedPage = props => <PolicyDetailPage {...props} isInterpretation />

/** A policy, with the form to ask about it beneath. */
const detail = (path: string) => (
  <Route path={path} component={PolicyDetailPage}>
    {match => <>{workOrderCreateRoutes(match)}</>}
  </Route>
)

export const policyDetailRoutes = (match: Match) => detail(`${match.path}/policydetail/:ID`)

/** Where messages lead: the policy stands in the query as "ID". */
export const policySliderRoutes = (match: Match) => detail(`${match.path}/policy/slider`)

/** Takes in the query a search text as "key", the place of the open tab and a number of matches. */
export const policyListRoutes = (match: Match) => (
  <Route path={`${match.path}/policyList`} component={PolicyListPage}>
    {match => (
      <>
        <Route path={`${match.path}/matching`} component={PolicyMatchingPage} />
        {policyDetailRoutes(match)}
        <Route path={`${match.path}/matchsearch`} component={PolicySearchPage}>
          {policyDetailRoutes}
        </Route>
        {workOrderCreateRoutes(match)}
      </>
    )}
  </Route>
)

/** The park's explanations of policies. No page leads there. */
export const policyRoutes = (match: Match) => (
  <Route path={`${match.path}/policy`} component={PolicyInterpretationPage}>
    {match => <Route path={`${match.path}/policydetail/:id`} component={PolicyInterpretationDetailPage} />}
  </Route>
)
