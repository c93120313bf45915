import { dispatch, getToken, hostSettings, remember, type TokenAnswer } from '@/corekit'
import { oauthMobileService } from '@/services/oauth'
import { prepareScenes } from '@/session/pushScenes'
import { signOut } from '@/session/signOut'

/** Takes the token of a sign-in, whichever way it came. Somebody else who is still signed in is signed out before. */
export function signIn(token: TokenAnswer): void {
  const before = getToken()
  if (before && before.uid !== token.uid) signOut()
  oauthMobileService.refreshToken(token, hostSettings.server.auth?.autoRefreshToken)
  remember('userID', String(token.uid))
  void dispatch({ type: 'auth/refresh' })
  // A form that has outlived the sign-in goes on with it.
  void dispatch({ type: 'user/getCurrentUser' })
  void prepareScenes()
}
