import { app, isAnonymous, toast, type Id } from '@/corekit'
import { activityService } from '@/services/activity'
import { contactService, type Contact } from '@/services/contact'
import { validCertifies } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { bodyOf, formOf, type RegistrationForm } from './registration'

interface State extends RegistrationForm {
  /** Whether the form is open. */
  showSignUpModal?: boolean
  /** The registration that the form changes; without one it is for a new one. */
  contact?: Contact
  /** Whose data the form was filled with. What that person has typed stays until it is sent. */
  filledFor?: number
}

/** The form with which somebody registers for an activity or changes a registration. */
const model = app.model({
  namespace: 'activitySign',
  state: {} as State,
  effects: {
    async startSignUp(_, fx) {
      // Without an answer people fill in the form by hand.
      const member = await ownMember(fx).catch(() => undefined)
      // The sign-in has ended: the form opens for whoever signs in and asks for it.
      if (isAnonymous()) return
      const { ID, RealName, Mobile, Email } = fx.select('user') ?? {}
      if (fx.state.contact || fx.state.filledFor !== ID) {
        const company = validCertifies(member)[0]?.CompanyName
        const form = { company, userName: RealName, mobile: Mobile, email: Email, remarks: '' }
        fx.input({ ...form, contact: undefined, filledFor: ID })
      }
      fx.input({ showSignUpModal: true })
    },
    async startChange({ id }: { id: Id }, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const accountID = fx.select('user')?.ID
      if (!accountID) return
      const query = { accountID, bindTableName: 'STDActivity', bindTableIDs: id }
      const groups = (await contactService.getContactsData(query))?.Items || []
      const contact = groups[0]?.g?.[0]
      if (contact) fx.input({ ...formOf(contact), contact, showSignUpModal: true })
      else toast.fail('没有找到您的报名信息')
    },
    /** The form stays open, with all that was typed, until the server has agreed. */
    async submit({ id, callback }: { id: Id; callback: (message: string) => void }, fx) {
      const { contact } = fx.state
      const body = bodyOf(fx.state)
      const isDone = contact
        ? await contactService.put(contact.ID, body)
        : await activityService.regist({ ...body, activityID: id, ParkID: currentPark().ParkID ?? null })
      if (!isDone) return toast.fail('提交失败，请稍后重试')
      fx.input({ showSignUpModal: false, filledFor: undefined })
      callback(contact ? '修改成功' : '报名成功')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    activitySign: typeof model
  }
}
