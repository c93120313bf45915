/*
 * Nests the job pages by path, each child building its path on the match of its parent. The pages
 * are loaded through dynamic imports.
 */
import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'

const JobListPage = lazyPage(() => import('./JobListPage'))
const JobDetailPage = lazyPage(() => import('./JobDetailPage'))
/**
 * The same detail page, told that the person has applied. Defined out here, it stays one component
 * between renders; made inside a route function, it would be remounted.
 */
const AppliedJobDetailPage: PublishedPage = props => <JobDetailPage {...props} isApplied />
const MyJobPage = lazyPage(() => import('./MyJobPage'))
const MyResumePage = lazyPage(() => import('./MyResumePage'))
const ResumeEditPage = lazyPage(() => import('./ResumeEditPage'))

/** The vacancies of the park's companies. */
export const jobRoutes = (match: Match) => (
  <Route path={`${match.path}/job`} component={JobListPage}>
    {match => <Route path={`${match.path}/jobDetail/:id`} component={JobDetailPage} />}
  </Route>
)

/**
 * Shared by two parents: the edit page opens under both `myJob/myjobdetail` and `myJob` itself.
 */
const editRoutes = (match: Match) => <Route path={`${match.path}/myjobedit`} component={ResumeEditPage} />

/** The person's applications and the résumé that goes with them. */
export const myJobRoutes = (match: Match) => (
  <Route path={`${match.path}/myJob`} component={MyJobPage}>
    {match => (
      <>
        <Route path={`${match.path}/jobDetail/:id`} component={AppliedJobDetailPage} />
        <Route path={`${match.path}/myjobdetail`} component={MyResumePage}>
          {editRoutes}
        </Route>
        {editRoutes(match)}
      </>
    )}
  </Route>
)
