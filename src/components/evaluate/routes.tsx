import { lazyPage, Route, type Match } from '@/corekit'

const EvaluatePage = lazyPage(() => import('./EvaluatePage'))

/** Evaluates a record: `type` is 1 for an order and 2 for a work order. What follows the title in an address is ignored. */
export const evaluateRoutes = (match: Match) => (
  <Route path={`${match.path}/evaluate/:orderId/:type/:title`} component={EvaluatePage} />
)
