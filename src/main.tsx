/*
 * Loads styles and models through imports, then sets up the router and starts the app.
 */
import '@/shell/hostBridge'
import 'antd-mobile/es/global'
import '@/styles/tokens.css'
import { app, browser, Router } from '@/corekit'
import '@/session/user.model'
import '@/session/member.model'
import { rootRoutes, signIn } from '@/shell/rootRoutes'

// Whatever is not Android gets the 'ios' class.
document.documentElement.classList.add('theme-white', browser.versions.android ? 'android' : 'ios')
app.router(({ history }) => (
  <Router history={history} signIn={signIn}>
    {rootRoutes}
  </Router>
))
app.start('#root')
