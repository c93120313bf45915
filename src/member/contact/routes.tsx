/*
 * Nests the certification form and a colleague's card beneath the contact list, so the list's
 * relative paths lead to them. Applications sent from here are tracked.
 */
import { lazyPage, Route, type Match } from '@/corekit'
import { certifyRoutes } from '../certify/routes'

const ContactListPage = lazyPage(() => import('./ContactListPage'))
const ContactDetailPage = lazyPage(() => import('./ContactDetailPage'))

/** The address book of the person's company. */
export const contactRoutes = (match: Match) => (
  <Route path={`${match.path}/contact`} component={ContactListPage}>
    {match => (
      <>
        {certifyRoutes(match, { isTracked: true })}
        <Route path={`${match.path}/contactDetail/:id`} component={ContactDetailPage} />
      </>
    )}
  </Route>
)
