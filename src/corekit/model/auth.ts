import { customEvent } from '../events'
import { model } from './app'

/** Its only use is that every page redraws when somebody has signed in or out. */
export const auth = model({
  namespace: 'auth',
  shared: true,
  state: { changes: 0 },
  reducers: {
    refresh: state => ({ changes: state.changes + 1 }),
  },
  subscriptions: [dispatch => void customEvent.on('logout', () => void dispatch({ type: 'auth/refresh' }))],
})

declare module './models' {
  interface Models {
    auth: typeof auth
  }
}
