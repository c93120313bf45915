import { lazyPage, Route, type Match } from '@/corekit'
import { applyRoutes } from '@/workorder/apply/routes'
import { workOrderCreateRoutes } from '@/workorder/create/routes'

const MarketPage = lazyPage(() => import('./institution/MarketPage'))
const MarketDetailPage = lazyPage(() => import('./institution/MarketDetailPage'))
const MarketSearchPage = lazyPage(() => import('./search/MarketSearchPage'))
const MarketApplyPage = lazyPage(() => import('./apply/MarketApplyPage'))
const ServiceProductPage = lazyPage(() => import('./product/ServiceProductPage'))
const ProductDetailPage = lazyPage(() => import('./product/ProductDetailPage'))
const ProductSearchPage = lazyPage(() => import('./search/ProductSearchPage'))
const ProductApplyPage = lazyPage(() => import('./apply/ProductApplyPage'))

const MarketInPage = lazyPage(() => import('./join/MarketInPage'))
const MyMarketInPage = lazyPage(() => import('./join/MyMarketInPage'))
const MyMarketInDetailPage = lazyPage(() => import('./join/MyMarketInDetailPage'))
const MarketOrderDetailPage = lazyPage(() => import('./enrolment/MarketOrderDetailPage'))
const MarketEditPage = lazyPage(() => import('./enrolment/MarketEditPage'))
const ServiceProductListPage = lazyPage(() => import('./publish/ServiceProductListPage'))
const ProductAddPage = lazyPage(() => import('./publish/ProductAddPage'))
const ProductAddAgreementPage = lazyPage(() => import('./publish/ProductAddAgreementPage'))

/** The service institutions of a type; 0 stands for all. */
export const marketRoutes = ({ path }: Match) => (
  <Route path={`${path}/market/:tagId`} component={MarketPage}>
    {match => (
      <>
        <Route path={`${match.path}/search`} component={MarketSearchPage}>
          {match => (
            <>
              {institutionDetailRoutes(match)}
              {workOrderCreateRoutes(match)}
            </>
          )}
        </Route>
        {institutionDetailRoutes(match)}
        {workOrderCreateRoutes(match)}
        {marketOrderDetailRoutes(match)}
      </>
    )}
  </Route>
)

/** The products of a service type; 0 stands for all. */
export const serviceProductRoutes = ({ path }: Match) => (
  <Route path={`${path}/serviceProduct/:tagId`} component={ServiceProductPage}>
    {match => (
      <>
        <Route path={`${match.path}/search`} component={ProductSearchPage}>
          {productDetailRoutes}
        </Route>
        {productDetailRoutes(match)}
      </>
    )}
  </Route>
)

/** One institution, with the type of the list that it was opened from. */
export const institutionDetailRoutes = ({ path }: Match) => (
  <Route path={`${path}/detail/:id/:tId`} component={MarketDetailPage}>
    {match => (
      <>
        <Route path={`${match.path}/marketApply/:tagsId/:companyName`} component={MarketApplyPage}>
          {match => applyRoutes(match, { folds: true })}
        </Route>
        {productDetailRoutes(match)}
        {workOrderCreateRoutes(match)}
      </>
    )}
  </Route>
)

export const productDetailRoutes = ({ path }: Match) => (
  <Route path={`${path}/productdetail/:id`} component={ProductDetailPage}>
    {match => (
      <>
        <Route path={`${match.path}/productApply/:ProductName/:InstitutionName`} component={ProductApplyPage}>
          {match => applyRoutes(match, { folds: true })}
        </Route>
        {workOrderCreateRoutes(match)}
      </>
    )}
  </Route>
)

/** Enters a company as an institution. Above the form lie those that the person has entered. */
export const marketInRoutes = ({ path }: Match) => (
  <Route path={`${path}/marketIn`} component={MarketInPage}>
    {match => (
      <Route path={`${match.path}/myMarketIn`} component={MyMarketInPage}>
        {({ path }) => <Route path={`${path}/myMarketInDetail/:id`} component={MyMarketInDetailPage} />}
      </Route>
    )}
  </Route>
)

/** An entered institution that a message names: "institution/slider?ID=7". */
export const institutionSliderRoutes = ({ path }: Match) => (
  <Route path={`${path}/institution/slider`} component={MyMarketInDetailPage} />
)

/** The enrolment of a company that goes through a flow. */
export const marketOrderDetailRoutes = ({ path }: Match) => (
  <Route path={`${path}/marketOrderDetail/:id`} component={MarketOrderDetailPage}>
    {match => (
      <>
        <Route path={`${match.path}/editMarket/:marketID`} component={MarketEditPage} />
        {workOrderCreateRoutes(match)}
      </>
    )}
  </Route>
)

/** What the person's own institution offers. */
export const serviceProductListRoutes = ({ path }: Match) => (
  <Route path={`${path}/serviceProductList/:institutionID`} component={ServiceProductListPage}>
    {({ path }) => (
      <Route path={`${path}/productadd`} component={ProductAddPage}>
        {({ path }) => <Route path={`${path}/productaddagree`} component={ProductAddAgreementPage} />}
      </Route>
    )}
  </Route>
)
