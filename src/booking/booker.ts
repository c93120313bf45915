/*
 * Supplies an effect that fills in the booker from the signed-in user first and then adds the
 * company of the first valid certification.
 */
import '@/session/user.model'
import type { Fx } from '@/corekit'
import { validCertifies } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import type { Booker } from './rules/order'

/** For the models of the order forms. */
export const bookerEffects = {
  /** Fills in who books, where nothing stands yet. */
  async getCurrentMemberUserAction(_: object, fx: Fx<Booker>) {
    try {
      await fx.put({ type: 'user/getCurrentUser' })
      const user = fx.select('user')
      if (!user?.ID) return
      const { name, mobile, email } = fx.state
      // `||` lets an empty field be filled too, while anything already entered stays.
      fx.input({ name: name || user.RealName, mobile: mobile || user.Mobile, email: email || user.Email })
      const [certify] = validCertifies(await ownMember(fx))
      fx.input({ company: fx.state.company || certify?.CompanyName })
    } finally {
      // Runs after the early return and after an error as well, so a form waiting for the flag is
      // not held up by a failed request.
      fx.input({ isFilledIn: true })
    }
  },
}
