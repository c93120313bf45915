import { evaluateRoutes } from '@/components/evaluate/routes'
import { withAttachPreviewRoute } from '@/components/preview/routes'
import { lazyPage, Route, Switch, type Match, type PublishedPage } from '@/corekit'
import { marketOrderDetailRoutes } from '@/market/routes'
import { workOrderCreateRoutes } from '../create/routes'
import type { ApplyDetailProps } from './ApplyDetailPage'
import type { ApplyListProps } from './ApplyListPage'

export { APPLICANT_TRIGGERS, RESUBMIT_TRIGGER } from './triggers'

interface ApplyOptions {
  /** Whether the details beneath fold their form away. */
  folds?: boolean
}

const ApplyListPage = lazyPage<ApplyListProps>(() => import('./ApplyListPage'))
const ApplyDetailPage = lazyPage<ApplyDetailProps>(() => import('./ApplyDetailPage'))
const AccessCardPage = lazyPage(() => import('./AccessCardPage'))

// Each edition is one component, so that it stays open when the routes are read again.
const PlainDetailPage: PublishedPage = props => <ApplyDetailPage {...props} folds={false} />
const FoldingDetailPage: PublishedPage = props => <ApplyDetailPage {...props} folds />
const ReceivedListPage: PublishedPage = props => <ApplyListPage {...props} isReceived />
const ReceivedDetailPage: PublishedPage = props => <ApplyDetailPage {...props} folds isReceived />
const detailPage = ({ folds = false }: ApplyOptions = {}) => (folds ? FoldingDetailPage : PlainDetailPage)

/** For a personal page that lies above `applyRoutes`. None of the app's own pages shows it. */
export const MyApplyPage = lazyPage(() => import('./MyApplyPage'))

/** The person's applications, open at one of the tabs. */
export const applyRoutes = (match: Match, options?: ApplyOptions) => (
  <Route path={`${match.path}/apply/:order/:status`} component={ApplyListPage}>
    {match => (
      <>
        {workOrderCreateRoutes(match)}
        {applyDetailRoutes(match, options)}
        {evaluateRoutes(match)}
        {accessCardRoutes(match)}
        {marketOrderDetailRoutes(match)}
      </>
    )}
  </Route>
)

/** What the person's institution is asked for. */
export const marketServiceApplyRoutes = ({ path }: Match) => (
  <Route path={`${path}/marketserviceapply/:order/:status`} component={ReceivedListPage}>
    {match => (
      <>
        {workOrderCreateRoutes(match)}
        {withAttachPreviewRoute({
          path: `${match.path}/marketserviceapplyDetail/:id/:TopicStatus`,
          component: ReceivedDetailPage,
          children: workOrderCreateRoutes,
        })}
      </>
    )}
  </Route>
)

export const applyDetailRoutes = (match: Match, options?: ApplyOptions) =>
  detailRoutes(`${match.path}/applyDetail/:id/:TopicStatus`, options)

/** An application as messages open it. */
export const ticketSliderRoutes = (match: Match, options: ApplyOptions = { folds: true }) =>
  detailRoutes(`${match.path}/ticket_gdgl/slider/:id`, options)

/** A visit to the person's company, to be passed or returned. */
export const visitReviewRoutes = (match: Match, options: ApplyOptions = { folds: true }) =>
  detailRoutes(`${match.path}/myVisitorDetail/:id/:status/:isVisitor`, options)

/** The detail with all that its buttons and files open. */
const detailRoutes = (path: string, options?: ApplyOptions) =>
  withAttachPreviewRoute({
    path,
    component: detailPage(options),
    children: match => (
      <Switch>
        {workOrderCreateRoutes(match)}
        {evaluateRoutes(match)}
      </Switch>
    ),
  })

/** What opens the park's doors for a visitor. */
export const accessCardRoutes = (match: Match) => <Route path={`${match.path}/card`} component={AccessCardPage} />
