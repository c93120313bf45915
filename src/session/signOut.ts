import { jpushRemove } from '@/corekit'
import { authorizationService } from '@/services/authorization'

/** What local storage holds of a person. The park and all else belong to the phone and stay. */
const PERSONAL_KEYS = [
  'userID',
  'openID',
  'IsCertify',
  'IsAdmin',
  'UnitID',
  'UnitName',
  'CompanyID',
  'CompanyName',
  'allscenes',
  'allscenesIDS',
  'allTakeScenesID',
  'MyOrderHistory',
  'MarketHistory',
  'ProductHistory',
  'PolicyMatchSearch',
  'HotSearchHistory',
  'ResourceStartDate',
  'ResourceendDate',
  'homecacheService',
  'homecachePolicy',
]

/** The one way to sign out. All that is known of the person goes with the token; the caller then navigates. */
export const signOut = (): void => authorizationService.logout()

/** Runs at every sign-out, also when the server no longer renews the token. */
export function forgetPerson(): void {
  authorizationService.clearCurrentUser()
  jpushRemove()
  for (const key of PERSONAL_KEYS) localStorage.removeItem(key)
}
