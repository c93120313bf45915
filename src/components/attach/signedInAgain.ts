import { getToken, history } from '@/corekit'

/** Ends when a person whose sign-in has ended is signed in again and has left the sign-in; for anybody else it never does. */
export const signedInAgain = (person: string | number | undefined): Promise<void> =>
  new Promise(resolve => {
    const stop = history.listen(({ pathname }) => {
      const uid = getToken()?.uid
      if (uid === undefined || uid !== (person ?? uid) || /\/login(\/|$)/.test(pathname)) return
      stop()
      // A form that was sent leaves first.
      setTimeout(() => setTimeout(resolve))
    })
  })
