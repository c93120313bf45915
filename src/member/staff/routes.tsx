/*
 * Places the staff pages under the path of whoever mounts them and loads each page's code through
 * a dynamic import.
 */
import { lazyPage, Route, type Match } from '@/corekit'

const StaffManagerListPage = lazyPage(() => import('./StaffManagerListPage'))
const StaffManagerDetailPage = lazyPage(() => import('./StaffManagerDetailPage'))
const StaffManagerApprovalPage = lazyPage(() => import('./StaffManagerApprovalPage'))
const StaffManagerApprovalDetailPage = lazyPage(() => import('./StaffManagerApprovalDetailPage'))

/**
 * Each inner match shadows the outer one, so the paths add up: under "/member" an application
 * stands at "/member/staffmanager/approval/detail/:id", and a staff member at
 * "/member/staffmanager/staffdetail/:id", beside approval and not below it.
 */
export const staffManagerRoutes = (match: Match) => (
  <Route path={`${match.path}/staffmanager`} component={StaffManagerListPage}>
    {match => (
      <>
        <Route path={`${match.path}/approval`} component={StaffManagerApprovalPage}>
          {match => <Route path={`${match.path}/detail/:id`} component={StaffManagerApprovalDetailPage} />}
        </Route>
        <Route path={`${match.path}/staffdetail/:id`} component={StaffManagerDetailPage} />
      </>
    )}
  </Route>
)

/** Where messages lead: the application stands in the query as "ID". */
export const memberSliderCertifyRoutes = (match: Match) => (
  <Route path={`${match.path}/member/sliderCertify`} component={StaffManagerApprovalDetailPage} />
)
